#pragma once

#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UIStackView.h"
#include "Platform/UIKit/UITextField.h"

class InputInfomationView;
struct TextEdit;

class InputInfomationDelegate {
public:
    virtual ~InputInfomationDelegate() = default;

    // After each change by the user; the view's message is up to date by then.
    virtual void inputFieldDidChanged(InputInfomationView*, const QString& /* value */) {}
    virtual void inputDidBeginEditing(InputInfomationView*, const QString& /* value */) {}
    virtual void inputDidEndEditing(InputInfomationView*, const QString& /* value */) {}
};

// A field with a title above it and a message below. Its kind decides what can be typed, and how it is shown.
class InputInfomationView : public UIStackView, public UITextFieldDelegate {
public:
    enum class InputType {
        card_number,
        card_account, // a card if it begins with 9704, else an account
        name,
        passport,
        issue_date,
        expired_date,
        amount_ibft,
        amount_transfer,
        amount_payment,
        other,
    };

    void initView(const QString& title, const QString& placeholder,
                  const std::optional<QString>& defaultValue = std::nullopt, bool disable = false);
    // With the prefixes that the bank accepts, those that it refuses, and its lengths: 16 and 19 if it has none.
    void initBankCardView(const QString& title, const QString& placeholder, const std::optional<QString>& defaultValue,
                          bool disable, const QStringList& bindCodes, const QStringList& binCodeBlacklist,
                          const QStringList& arrayBankLenght, InputType typeBank);

    void setTitle(const QString& title) { titleLabel->setText(title); }
    void setPlaceholder(const QString& placeholder) { contentTextField->setPlaceholder(placeholder); }
    InputType inputType() const { return type; }
    void setInputType(InputType type); // dates and amounts get the number pad, unless a keyboard was asked for
    void setKeyBoardType(std::optional<UIKeyboardType> keyboard);
    bool disable() const { return !contentTextField->isEnabled(); }
    void setDisable(bool disable);
    void setIsFocus(bool isFocus); // half a second later, when the screen has moved in

    // What the field shows.
    const QString& inputValue() const { return contentTextField->text(); }
    // What the owner has put there. Typing changes it only for amounts.
    const std::optional<QString>& value() const { return ownValue; }
    void setValue(const std::optional<QString>& value);
    void setAmount(qint64 amount); // checked as if it was typed

    const QString& errorMsg() const { return errorLabel->text(); } // empty: the last check has passed
    void setErrorMsg(const std::optional<QString>& message);
    void checkValidCardAccount(const QString& input) { setErrorMsg(cardObjection(input)); }

    std::weak_ptr<InputInfomationDelegate> delegate;
    std::optional<qint64> maxLenght; // digits of a card, characters of a free text; without it those take anything
    qint64 maxCardAccountLenght = 0; // kept for the owner's own checks
    Outlet<UITextField> contentTextField{this, "contentTextField"};

    void awakeFromNib() override;

private:
    bool textFieldShouldChangeCharacters(UITextField*, const UITextRange&, const QString& replacement) override;
    // Each answers whether the field may make the edit itself.
    bool handleInputCard(const TextEdit& edit);
    bool handleInputDate(const TextEdit& edit);
    bool handleInputAmount(const TextEdit& edit);
    bool handleInputText(const TextEdit& edit) const;
    void checkAmount(qint64 amount);

    qint64 maxCardDigits() const { return maxLenght.value_or(16); }
    std::optional<QString> cardObjection(const QString& input) const;
    void announce(const QString& text);

    InputType type = InputType::other;
    std::optional<UIKeyboardType> keyBoardType;
    std::optional<QString> ownValue;
    QStringList binCodes, binCodeBlacklist, arrayBankLenght;

    Outlet<UILabel> titleLabel{this, "titleLabel"};
    Outlet<UILabel> errorLabel{this, "errorLabel"};
};
