/*
 * Fills a dialog from its texts and actions when the view loads, and sends each button through one
 * press method that closes the dialog with the action's handler as completion. Actions must be
 * added before the view loads: later ones get no button, and their number decides whether two
 * buttons stand side by side.
 */
#include "Platform/UIKit/UIAlertController.h"

#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UIGestureRecognizer.h"

static const Registered<UIAlertController> registered;

UIAlertController::UIAlertController(const QString& title, const QString& message, Style style)
    : title(title), message(message), preferredStyle(style) {
    // The presenting screen stays visible around the card.
    modalPresentationStyle = UIModalPresentationStyle::OverCurrentContext;
    modalTransitionStyle = UIModalTransitionStyle::CrossDissolve;
}

void UIAlertController::viewDidLoad() {
    titleLabel->setText(title);
    titleLabel->setHidden(title.isEmpty());
    messageLabel->setText(message);
    messageLabel->setHidden(message.isEmpty());
    // With both labels hidden, their container would still take up room in the card.
    texts->setHidden(title.isEmpty() && message.isEmpty());
    if (preferredStyle == Style::ActionSheet) {
        view()->setStyle("justify", "end");
        view()->setStyle("padding", "12");
        card->setStyle("maxWidth", "auto");
    }
    if (isPair()) choices->setAxis(UIStackView::Axis::Horizontal);
    for (const auto& action : actionList) addButton(action);
}

// A press turns touches off; without this, a dialog presented again would not react.
void UIAlertController::viewWillAppear() { view()->setUserInteractionEnabled(true); }

// Below a list of choices the way out stands apart, and a tap beside the list takes it too.
void UIAlertController::addButton(const UIAlertAction& action) {
    const auto press = weakly(this, [this, action] { this->press(action); });
    const bool isCancel = action.style == UIAlertAction::Style::Cancel;
    // In an alert, cancel stays among the other choices, and the backdrop gets no tap. The same
    // holds for a sheet without a cancel action.
    const bool standsApart = isCancel && preferredStyle == Style::ActionSheet;
    if (standsApart) {
        cancelCard->setStyle("marginTop", 8);
        backdrop->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(press));
    }
    const auto button = std::make_shared<UIButton>();
    button->setStyle("height", "52");
    // Both buttons of a pair share the row's width equally.
    if (isPair()) button->setStyle("flex", "1");
    button->setBackgroundColor(UIColor::white);
    button->setTitle(action.title);
    button->setAttribute("color", "#0A5FD6");
    button->setAttribute("font", isCancel ? "bold 17" : "medium 17");
    button->addAction(UIControl::TouchUpInside, press);
    (standsApart ? cancelCard : choices)->addArrangedSubview(button);
}

void UIAlertController::press(const UIAlertAction& action) {
    view()->setUserInteractionEnabled(false); // it may still be on its way in, and takes one press only
    dismiss(true, action.handler);
}
