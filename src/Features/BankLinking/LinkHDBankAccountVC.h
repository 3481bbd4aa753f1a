#pragma once

#include "Features/Bases/Inputs/InputInfomationView.h"
#include "Features/Bases/Results/LinkBankFailView.h"
#include "Features/Bases/Results/LinkBankSuccessView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/LinkBankViewModel.h"
#include "Features/Bases/Views/ExpandableView.h"
#include "Platform/UIKit/UIScrollView.h"

// Links an account or a card at a partner bank: a form, the bank's OTP, and the result over the page.
class LinkHDBankAccountVC : public BaseViewController,
                            public InputInfomationDelegate,
                            public LinkBankSuccessViewDelegate,
                            public LinkBankFailViewDelegate {
public:
    void viewDidLoad() override;
    void handlerError400() override {} // the request's own error is shown
    void onCloseController(const Dictionary& data) override;
    void inputFieldDidChanged(InputInfomationView* row, const QString& value) override;

private:
    using Detail = std::optional<ResponseTransactionDetail>;

    void renderInputView();
    void applyBank();
    void accountChanged(const QString& typed);
    void checkAccountLength(qsizetype length);
    void dateChanged(const QString& typed);
    bool isBIDV() const;
    bool isHDBank() const { return !isBIDV() && bank && bank->isHDBank(); }
    bool isComplete() const;

    void sendLinkHDBank();
    void handleVerifyOtp(const QString& cardId);
    ResponseTransactionDetail record(const QString& status, const QString& message) const;
    void showSuccess(const Detail& data);
    void showFailure(const std::optional<AppError>& error);

    void onPressHomeLinkBankSuccess(UIView&) override;
    void onPressCashInLinkBankKycSuccess(UIView&) override { closeAndTell({{"openCashIn", true}}, true); }
    void onPressLinkBankKycSuccessSupport(UIView& v, const Detail& data) override {
        onPressLinkBankKycFailSupport(v, data);
    }
    void onPopTimerSuccess(UIView&) override { closeAndTell({{"linkBankSuccess", true}}, true); }
    void onPressHomeKycFail(UIView&) override;
    void onPressReAddLinkBankKycFail(UIView&) override { dismissViewController(); }
    void onPressLinkBankKycFailSupport(UIView&, const Detail& data) override;
    void onPressSelectOrderPayment(UIView&) override { exitSDK(); }
    void onMoveToLinkBankSuccess(const ResponseTransactionDetail&) override { showSuccess(std::nullopt); }

    const std::shared_ptr<LinkBankViewModel> viewModel = std::make_shared<LinkBankViewModel>();
    std::optional<ResponseSupportBankList::BankData> bank;
    bool isForPayment = false;
    bool isSending = false;
    QString fullName, cmnd, issueDate; // empty while invalid
    std::optional<QString> cardNumber; // present while valid
    qint64 minAccountLength = 3;
    std::shared_ptr<CustomButtonView> linkNowBtn;

    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<UIView> pageBody{this, "pageBody"};
    Outlet<UIScrollView> scrollView{this, "scrollView"};
    Outlet<InputInfomationView> cardNameInputView{this, "cardNameInputView"};
    Outlet<InputInfomationView> cmndInputView{this, "cmndInputView"};
    Outlet<InputInfomationView> bankCardInputView{this, "bankCardInputView"};
    Outlet<InputInfomationView> dateInputView{this, "dateInputView"};
    Outlet<ExpandableView> expandableView{this, "expandableView"};
    Outlet<UIView> btnLinkNow{this, "btnLinkNow"};
};
