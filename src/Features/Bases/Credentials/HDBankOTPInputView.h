#pragma once

#include "Features/Bases/Credentials/CodeField.h"
#include "Features/Bases/Sheets/ModalChild.h"
#include "Features/Bases/Sheets/ModalData.h"
#include "Features/Bases/Topup/TopupViewModelData.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/Foundation/Timer.h"
#include "Platform/UIKit/UIButton.h"

// Takes a one-time code in a bottom sheet and confirms with it what was waiting for it:
//
//     const auto input = loadView<HDBankOTPInputView>();
//     input->type = HDBankOTPInputView::OTPType::ChangePin;
//     input->onVerified = weakly(this, [this](bool isVerified, const std::any& data) { ... });
//     openModal(input->modalData());
//
// For a payment, its road opens the sheet: see Payment.h.
class HDBankOTPInputView : public BaseUIView, public ModalChild {
public:
    enum class OTPType { HDBank, ChangePin, Topup, SignIn, Payment, PaymentQR, Billing, TopupMobil, Transfer };

    static constexpr double height = 240;

    OTPType type = OTPType::HDBank;

    // --- What the code confirms
    QString cardId; // HDBank, with `directBank`
    std::optional<ResponseSupportBankList::BankData> directBank;
    std::optional<TopupViewModelData> topupViewModelData;            // Topup
    std::any requestPaymentHD;                                       // Payment, Transfer
    Recorded responsePaymentHDOtp;                                   // the answer that asked for the code
    std::optional<BaseAPIResponse::ResponseLinkBank::CardData> card; // that pays
    std::optional<ResponseMyBill> myBill;                            // Billing
    std::optional<TopupMobileDataProvider::TopupProvider> topupBill; // TopupMobil
    bool isBonus = false;

    // --- How it ended, told when the sheet is gone
    std::function<void(bool isVerified, std::any data)> onVerified; // HDBank, ChangePin, SignIn
    PaymentReply onPaymentAnswer;                                   // the others: Accepted, Refused or Unknown
    std::function<void()> onNextPress;                              // PaymentQR, or nothing to confirm
    std::function<void()> onReSendOTP; // ChangePin: a new code is wanted, and a new view for it
    // Tells a refusal before `onPaymentAnswer` does: with an expired token, the flow may end before the sheet is gone.
    std::function<void(const AppError& refusal)> onPaymentRefused;

    // The sheet that all openers show it in.
    ModalData modalData();

    ~HDBankOTPInputView() override { stopOtpTimer(); }
    void awakeFromNib() override;
    void didMoveToSuperview() override;
    void didMoveToWindow() override;
    bool submitModal() override;

private:
    struct Bank {
        QString shortName;
        bool isHDBank = false;
    };
    Bank bank() const;
    void showIntro();
    void valueOTPChange();

    // --- The time that a code for a forgotten PIN is valid
    void startOtpTimer();
    void updateTimer();
    void stopOtpTimer();
    void resendCodePress();

    // --- Confirming the code
    void confirm(ModalViewController& sheet);
    void confirmPayment(ModalViewController& sheet, const QString& otp);
    void accepted(ModalViewController& sheet, const std::any& answer);
    void refused(ModalViewController& sheet, const AppError& error);
    void lockOut(ModalViewController& sheet, const QString& message, std::chrono::seconds time);
    void showOtpError(const QString& message);

    const std::shared_ptr<BaseViewModel> viewModel = std::make_shared<BaseViewModel>();
    std::shared_ptr<Timer> timer;
    qint64 expiry = 0;   // on the wall clock, so that time in the background counts
    bool isOver = false; // no code can be confirmed any more

    Outlet<UILabel> labelIntroModal{this, "labelIntroModal"};
    Outlet<CodeField> otpInput{this, "otpInput"};
    Outlet<UILabel> labelOtpError{this, "labelOtpError"};
    Outlet<UIView> methodHDVerifyView{this, "methodHDVerifyView"};
    Outlet<UIView> stackTimer{this, "stackTimer"};
    Outlet<UILabel> lblOtpContent{this, "lblOtpContent"};
    Outlet<UILabel> lblTimeCount{this, "lblTimeCount"};
    Outlet<UIButton> btnResendCode{this, "btnResendCode"};
};
