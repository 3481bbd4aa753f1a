/*
 * Runs a note field with a counter, a placeholder and a clear button. An edit is first judged by
 * `textViewShouldChangeText`; after the change, `textViewDidChange` strips accents if need be,
 * stores the note, updates the counter and tells the delegate. Clearing by tap takes the second
 * half of that path.
 */
#include "Features/Bases/Inputs/MultilineInputView.h"

#include "Features/Bases/Inputs/TextEdit.h"
#include "Features/Bases/Views/PressFeedback.h"
#include "Platform/Foundation/Text.h"
#include "Supports/Extensions/String+Pattern.h"
#include "Supports/Extensions/String+Search.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<MultilineInputView> registered;

void MultilineInputView::awakeFromNib() {
    noteInput->delegate = shared(this);
    registerTapGesture(this, *clearIcon);
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, [this] { endEditing(); })));
}

void MultilineInputView::initView(const std::optional<QString>& title, const std::optional<QString>& defaultValue,
                                  const std::optional<QString>& placeHolder, qint64 total) {
    titleLabel->setText(title);
    placeHolderLabel->setText(placeHolder.value_or(String::enter_message_placeholder()));
    inputTotalCount = total;
    noteInputTotal->setText("/" + QString::number(total));
    setValue(defaultValue);
}

// Neither cuts the value to the total nor tells the delegate; that is for changes by the user.
void MultilineInputView::setValue(const std::optional<QString>& value) {
    note = value;
    noteInput->setText(value);
    showCount();
}

void MultilineInputView::onTapViewHandler(UIView&) {
    noteInput->setText("");
    // Called by hand so that the note, the counter and the delegate follow as they do after
    // typing. The note is then an empty text, not none.
    textViewDidChange(noteInput.get());
}

bool MultilineInputView::textViewShouldChangeText(UITextView* input, const UITextRange& range,
                                                  const QString& replacement) {
    if (!allowNewlines && replacement == "\n") return false;
    if (!allowSpecialCharacterWithSpace && retrictSpecialCharacterWithSpace(replacement)) return false;
    return TextEdit{input->text(), range, replacement}.fits(inputTotalCount);
}

void MultilineInputView::textViewDidChange(UITextView* input) {
    // Must come before the text is read, or the note and the delegate would get the accented text.
    if (!allowVi) removeAccents();
    const auto text = input->text();
    note = text;
    showCount();
    if (const auto told = delegate.lock()) told->inputViewDidChanged(this, text);
}

void MultilineInputView::removeAccents() {
    const auto typed = noteInput->text();
    const auto plain = textKhongDau(typed);
    // Text without accents is left alone, so the caret isn't touched needlessly.
    if (plain == typed) return;
    // The caret is measured on the stripped text before it, so it stays behind the same letter
    // even if stripping changes the length.
    const auto beforeCaret = textKhongDau(typed.left(noteInput->selectedTextRange().end));
    RewrittenText{plain, beforeCaret.size()}.writeTo(*noteInput);
}

void MultilineInputView::showCount() {
    const auto count = Text::count(noteInput->text());
    noteInputCount->setText(QString::number(count));
    placeHolderLabel->setHidden(count > 0);
    clearIcon->setHidden(count == 0);
}
