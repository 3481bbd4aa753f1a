#pragma once

#include "Features/Account/Security/PasswordField.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UIStackView.h"

// Asks for a password of six characters. The owner gets it through `completeEntry`, judges it, answers with
// `handleResultPassEntry`, and moves on by choosing the next layout.
class CustomPasswordView : public UIStackView {
public:
    enum class TypePassLayout { ORGIGIN_PASS, CHANGE_PASS, CONFIRM_PASS, CREATE_PASS, CREATE_CONFIRM_PASS };

    static std::shared_ptr<CustomPasswordView> getView() { return loadView<CustomPasswordView>(); }

    void initView(bool isSecureTextEntry = true, TypePassLayout typePassTheme = TypePassLayout::ORGIGIN_PASS);
    std::optional<TypePassLayout> typePassTheme() const { return layout; }
    void setTypePassTheme(TypePassLayout layout); // begins anew: empty, masked and with that layout's texts
    bool isSecureTextEntry() const { return passInput->isMasked(); }

    void setTitle(const QString& title) { titleLabel->setText(title); }
    void setTitlePassButton(const QString& title) { passButton->setTitle(title); }
    void setMessageError(const std::optional<QString>& message) { labelPassError->setText(message); }

    // Turns the boxes green or red, empties them a moment later and calls back. A right confirmation stays, and calls
    // back at once. `errMsg` is for the current password; in the other layouts a failure is a mismatch.
    void handleResultPassEntry(bool isSuccess, const std::optional<QString>& errMsg = std::nullopt,
                               std::function<void(bool isSuccess)> callback = nullptr);
    void clearPass(bool withError); // and takes the keys half a second later

    std::function<void(const QString& password, TypePassLayout)> completeEntry;
    std::function<void()> handleForgotPassword;
    std::function<void()> handleShowPassword;

    void awakeFromNib() override;

private:
    void valuePasswordChange();
    void doTapPassButton();
    void setMasked(bool isMasked);
    bool asksCurrentPassword() const { return layout == TypePassLayout::ORGIGIN_PASS; }

    std::optional<TypePassLayout> layout;

    Outlet<UILabel> titleLabel{this, "titleLabel"};
    Outlet<PasswordField> passInput{this, "passInput"};
    Outlet<UILabel> labelPassError{this, "labelPassError"};
    Outlet<UIButton> passButton{this, "passButton"};
};
