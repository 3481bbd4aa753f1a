#pragma once

#include "Features/Bases/Payment/PayingViewController.h"
#include "Features/Merchant/MerchantViewModel.h"
#include "Platform/UIKit/LayoutFile.h"

// Pays the host's order, the session's `paymentInfo`: from the BaseBankObjectValue that it is opened with, or else from
// the wallet. The payment starts by itself; the button is for trying again. Every way out ends the flow.
class MerchantPaymentViewController : public PayingViewController {
public:
    Role role() const override { return Role::MerchantPayment; }
    void viewDidLoad() override;
    void onBackPress() override { exitSDK(); }
    void onModalClose() override;
    void onCloseController(const Dictionary& data) override;
    void onPressShare(TransactionSucessView&) override {}

private:
    // --- The order
    void appInit();
    void checkIdentity(const ResponseProfile& profile);
    void bindPartnerData(bool linkBank);
    void showModalTokenInvalid(const std::optional<QString>& content = std::nullopt);

    // --- The payment
    void doPayment();
    bool homeLeavesKit() const override { return true; }

    const std::shared_ptr<MerchantViewModel> merchantViewModel = std::make_shared<MerchantViewModel>();
    std::optional<MerchantOrder> order; // built once: trying again sends the same audit number

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UIView> dimBackground{this, "dimBackground"};
    Outlet<UILabel> amounLabel{this, "amounLabel"};
    Outlet<UILabel> sofLabel{this, "sofLabel"};
    Outlet<UIView> paymentView{this, "paymentView"};
    Outlet<UIView> buttonBox{this, "buttonBox"};
};
