#pragma once

#include "Features/Bases/Topup/TopupViewData.h"
#include "Features/TopupWithdraw/FundsViewController.h"
#include "Features/TopupWithdraw/TopupViewModel.h"

// Tops the wallet up from a linked bank or card. Opened with a TopupViewData, with the host's dictionary, or with
// nothing. An opener that waits for the outcome hears "topupSuccess" with a TransactionStatus.
class TopupViewController : public FundsViewController {
public:
    TopupViewController() : FundsViewController(TypeTransaction::TOPUP) {}

    void viewDidLoad() override;
    void onBackPress() override;
    void onTapViewHandler(UIView& mView) override;

    void onConfirmWithPressWithdraw(ConfirmTransactionView& mView, const ListSof::BankData& bank) override;
    void onLinkBankState(const Dictionary& data) override;
    void onPressReTopup(UIViewController* parent, TransactionSucessView& mView) override;

private:
    bool homeLeavesKit() const override;
    void initDatafromPartner();
    AddLinkBankWebData bankPage() const;

    TopupViewData input;
    bool isLinkBankSuccess = false;
    const std::shared_ptr<TopupViewModel> viewModel = std::make_shared<TopupViewModel>();

    Outlet<UIView> myQrStackView{this, "myQrStackView"};
    Outlet<UIImageView> myQrImageView{this, "myQrImageView"};
};
