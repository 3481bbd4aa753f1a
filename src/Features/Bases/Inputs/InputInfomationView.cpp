/*
 * Sets up the input field and passes its events on to a weakly held delegate. The delegate hears
 * of edits in two ways: through the control events connected in `awakeFromNib`, and through
 * `announce` when a handler has written the text itself. `initBankCardView` adds the bank's
 * prefixes and lengths, on which the card checks then rely. Values set by the owner are neither
 * checked nor announced by `setValue`.
 */
#include "Features/Bases/Inputs/InputInfomationView.h"

#include "Features/Bases/Inputs/LateFocus.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Number.h"

using namespace std::chrono_literals;

static const Registered<InputInfomationView> registered;

void InputInfomationView::awakeFromNib() {
    const auto forward = [this](UIControl::Event event, auto heard) {
        contentTextField->addAction(event, weakly(this, [this, heard] {
                                        // `inputValue` returns a reference to the field's own
                                        // text. The copy keeps the value steady for a delegate
                                        // that changes the field while it handles the event.
                                        if (const auto told = delegate.lock())
                                            (*told.*heard)(this, QString(inputValue()));
                                    }));
    };
    forward(UIControl::EditingDidBegin, &InputInfomationDelegate::inputDidBeginEditing);
    forward(UIControl::EditingChanged, &InputInfomationDelegate::inputFieldDidChanged);
    forward(UIControl::EditingDidEnd, &InputInfomationDelegate::inputDidEndEditing);
    contentTextField->delegate = shared(this);
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, [this] { endEditing(); })));
}

void InputInfomationView::initView(const QString& title, const QString& placeholder,
                                   const std::optional<QString>& defaultValue, bool disable) {
    setTitle(title);
    setPlaceholder(placeholder);
    setDisable(disable);
    setValue(defaultValue);
}

static QStringList withoutBlanks(QStringList entries) {
    entries.removeIf([](const QString& entry) { return entry.trimmed().isEmpty(); });
    return entries;
}

// Two lengths are compared as texts.
static std::optional<qint64> longest(const QStringList& lengths) {
    // The list must not be empty, as `std::ranges::max` needs an element; `initBankCardView` sees
    // to that with its default lengths.
    const qint64 length = toInt(lengths.size() == 2 ? std::ranges::max(lengths) : std::ranges::max(lengths, {}, toInt));
    return length > 0 ? std::optional(length) : std::nullopt;
}

void InputInfomationView::initBankCardView(const QString& title, const QString& placeholder,
                                           const std::optional<QString>& defaultValue, bool disable,
                                           const QStringList& bindCodes, const QStringList& binCodeBlacklist,
                                           const QStringList& arrayBankLenght, InputType typeBank) {
    initView(title, placeholder, defaultValue, disable);
    setInputType(typeBank);
    // Only the blacklist and the lengths lose their blanks. Every number starts with an empty
    // prefix, so an empty entry in the blacklist would refuse each card, while in `binCodes` it
    // lets any prefix through.
    binCodes = bindCodes;
    this->binCodeBlacklist = withoutBlanks(binCodeBlacklist);
    const auto lengths = withoutBlanks(arrayBankLenght);
    this->arrayBankLenght = lengths.isEmpty() ? QStringList{"16", "19"} : lengths;
    // The longest length limits typing, and `cardObjection` judges the exact one. With 16 and 19,
    // a 17-digit number can be typed but gets the length message.
    maxLenght = longest(this->arrayBankLenght);
}

void InputInfomationView::setInputType(InputType type) {
    this->type = type;
    // Relies on the order of the enum: the dates and amounts must stay next to each other, and a
    // kind added between them gets the number pad too.
    const bool isNumeric = InputType::issue_date <= type && type <= InputType::amount_payment;
    if (isNumeric) contentTextField->keyboardType = keyBoardType.value_or(UIKeyboardType::NumberPad);
}

// The choice is remembered, so a later `setInputType` keeps it. None shows the default keyboard
// now and leaves the next `setInputType` free to pick the number pad.
void InputInfomationView::setKeyBoardType(std::optional<UIKeyboardType> keyboard) {
    keyBoardType = keyboard;
    contentTextField->keyboardType = keyboard.value_or(UIKeyboardType::Default);
}

void InputInfomationView::setDisable(bool disable) {
    if (disable) endEditing();
    contentTextField->setBackgroundColor(hex2UIColor(disable ? "E0E0E0" : "F8F8F8"));
    contentTextField->setEnabled(!disable);
    contentTextField->setUserInteractionEnabled(!disable);
}

// False does nothing; it doesn't take the focus away.
void InputInfomationView::setIsFocus(bool isFocus) {
    if (isFocus) focusLater(*contentTextField, 540ms);
}

void InputInfomationView::setValue(const std::optional<QString>& value) {
    ownValue = value;
    contentTextField->setText(value);
}

void InputInfomationView::setErrorMsg(const std::optional<QString>& message) {
    errorLabel->setText(message);
    // Reads the text back from the label, so no message and an empty one both hide it.
    errorLabel->setHidden(errorMsg().isEmpty());
}

void InputInfomationView::announce(const QString& text) {
    if (const auto told = delegate.lock()) told->inputFieldDidChanged(this, text);
}
