#include "Features/Support/Prototype/PlaceholderText.h"

#include "Supports/Extensions/String+Color.h"

void PlaceholderText::attach(UITextView& view) {
    view.delegate = shared(this);
    clear(view);
}

void PlaceholderText::clear(UITextView& view) {
    view.endEditing(); // or the next key would be added to the prompt
    view.setText(prompt);
    view.setTextColor(hex2UIColor("B8B6BE"));
}

QString PlaceholderText::written(const UITextView& view) const {
    const auto text = view.text().trimmed();
    return text == prompt ? QString() : text;
}

void PlaceholderText::textViewDidBeginEditing(UITextView* view) {
    if (view->text() != prompt) return;
    view->setText(QString());
    view->setTextColor(hex2UIColor(textColor));
}

void PlaceholderText::textViewDidEndEditing(UITextView* view) {
    if (view->text().trimmed().isEmpty()) clear(*view);
}
