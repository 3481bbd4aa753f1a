/*
 * Declares the form's steps and the state they share: inputFieldDidChanged stores what the rows
 * hold, isComplete judges it, and sendLinkHDBank sends it. bank is read in viewDidLoad and decides
 * which limits, messages and fields apply.
 */
#pragma once

#include "Features/Bases/Inputs/InputInfomationView.h"
#include "Features/Bases/Linking/ExpandableView.h"
#include "Features/Bases/Linking/LinkingViewController.h"
#include "Features/Bases/ViewModels/LinkBankViewModel.h"
#include "Platform/UIKit/UIScrollView.h"

// Links an account or a card at a partner bank: a form, the bank's OTP, and the result over the page.
class LinkHDBankAccountVC : public LinkingViewController, public InputInfomationDelegate {
public:
    void viewDidLoad() override;
    void inputFieldDidChanged(InputInfomationView* row, const QString& value) override;

    void onPressHomeKycFail(UIView&) override { goHome(); }
    void onPressSelectOrderPayment(UIView&) override { exitSDK(); }

private:
    void renderInputView();
    void applyBank();
    QString conditions() const;
    void nameChanged(const QString& typed);
    void accountChanged(const QString& typed);
    void checkAccountLength(qsizetype length);
    bool isBIDV() const;
    // BIDV is ruled out first, so at most one of the two tests holds for a bank.
    bool isHDBank() const { return !isBIDV() && bank && bank->isHDBank(); }
    bool isComplete() const;

    void sendLinkHDBank();
    void handleVerifyOtp(const QString& cardId);
    ResponseTransactionDetail record(const QString& status, const QString& message) const;
    void showSuccess();
    void showFailure(const std::optional<AppError>& error);

    const std::shared_ptr<LinkBankViewModel> viewModel = std::make_shared<LinkBankViewModel>();
    std::optional<ResponseSupportBankList::BankData> bank;
    // True from a press that is sent until its answer arrives; blocks a second request.
    bool isSending = false;
    QString fullName, cmnd;                       // empty while invalid
    // issueDate is required only for a BIDV card; accountChanged empties it when the number is an
    // account.
    std::optional<QString> cardNumber, issueDate; // present while valid
    // Read only for BIDV and HDBank, for which applyBank replaces this default.
    qint64 minAccountLength = 3;
    std::shared_ptr<CustomButtonView> linkNowBtn;

    Outlet<UIScrollView> scrollView{this, "scrollView"};
    Outlet<InputInfomationView> cardNameInputView{this, "cardNameInputView"};
    Outlet<InputInfomationView> cmndInputView{this, "cmndInputView"};
    Outlet<InputInfomationView> bankCardInputView{this, "bankCardInputView"};
    Outlet<InputInfomationView> dateInputView{this, "dateInputView"};
    Outlet<ExpandableView> expandableView{this, "expandableView"};
    Outlet<UIView> btnLinkNow{this, "btnLinkNow"};
};
