#pragma once

#include "Cores/Networking/API/Requests/TopupMobilePay.h"
#include "Cores/Networking/API/Responses/ResponseZPayTopupVerifyOTP.h"
#include "Features/Bases/Credentials/CodeField.h"
#include "Features/Bases/Sheets/ModalChild.h"
#include "Features/Bases/Sheets/ModalData.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Features/Bases/ViewModels/TopupViewModelData.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/Foundation/Timer.h"
#include "Platform/UIKit/UIButton.h"

// Takes a one-time code in a bottom sheet and confirms with it what was waiting for it:
//
//     const auto input = loadView<HDBankOTPInputView>();
//     input->type = HDBankOTPInputView::OTPType::Transfer;
//     input->requestPaymentHD = request;
//     input->responsePaymentHDOtp = answer;
//     input->onTopupVerified = [this](const auto& transaction) { ... };
//     WireframeService::openModal(ModalServiceType::commonPopup{input->modalData(), shared(this)});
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
    std::any responsePaymentHDOtp;                                   // the answer that asked for the code
    std::optional<BaseAPIResponse::ResponseLinkBank::CardData> card; // that pays
    std::optional<ResponseMyBill> myBill;                            // Billing
    std::optional<TopupMobileDataProvider::TopupProvider> topupBill; // TopupMobil
    bool isBonus = false;

    // --- How it ended, told when the sheet is gone
    std::function<void(bool isVerified, std::any data)> onVerified; // HDBank, ChangePin, SignIn
    std::function<void(const ResponseZPayTopupVerifyOTP&)> onTopupVerified;
    std::function<void(const TopupMobilePay::ResponseConfirmPasscode&)> onTopupMobilVerified;
    std::function<void(const AppError&)> onTopupVerifiedFail;
    std::function<void()> onNextPress; // PaymentQR, or nothing to confirm
    std::function<void()> onReSendOTP; // ChangePin: a new code is wanted, and a new view for it

    // The sheet that all openers show it in.
    ModalData modalData();
};
