#pragma once

#include "Features/Account/AccountMenuRow.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/WalletViewModel.h"
#include "Platform/UIKit/UISwitch.h"

// The PIN, the login password, and the switch for paying by Face ID. The switch shows only what is so: a flip starts
// the way there and springs back.
class PasswordAndSecurityViewController : public BaseViewController {
public:
    void viewDidLoad() override;
    void onTapViewHandler(UIView& mView) override;
    void onModalSubmit() override;

private:
    void showRows();
    void showPinRow(bool hasPin);

    static bool isActiveFaceId();
    void toggleSwitchFaceId();
    void registerDevice();
    void verifyActiveFaceId(const QString& authCode, const QString& errorMessage);
    void askDeviceOwner();
    void activate();
    void endActivation(const std::optional<QString>& failure = std::nullopt);
    void showModalConfirmDisableFaceId();
    void deactivate();
    void switched(const QString& toast, std::chrono::seconds after);
    void showFailure(const std::optional<QString>& message);

    // One for every step: it counts the tries of the PIN.
    const std::shared_ptr<WalletViewModel> viewModel = std::make_shared<WalletViewModel>();

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UIView> viewChangePin{this, "viewChangePin"};
    Outlet<UIView> viewAddPin{this, "viewAddPin"};
    Outlet<UIView> changePassView{this, "changePassView"};
    Outlet<AccountMenuRow> viewTransactionWithFaceId{this, "viewTransactionWithFaceId"};
    Outlet<UISwitch> switchFaceId{this, "switchFaceId"};
};
