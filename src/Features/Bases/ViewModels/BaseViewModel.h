#pragma once

#include "Cores/Networking/API/Requests/MerchantPayment.h"
#include "Cores/Networking/API/Requests/Orvane.h"
#include "Cores/Networking/API/Requests/RequestLinkHDBank.h"
#include "Cores/Networking/API/Requests/RequestQRPaymentBank.h"
#include "Cores/Networking/API/Requests/RequestTransactionDetail.h"
#include "Cores/Networking/API/Requests/RequestXQAPaymentBank.h"
#include "Cores/Networking/API/Requests/TransferWallet.h"
#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Cores/Networking/API/Responses/ResponseAppConfigTemplate.h"
#include "Cores/Networking/API/Responses/ResponseForgotPasscode.h"
#include "Cores/Networking/API/Responses/ResponseLinkBank.h"
#include "Cores/Networking/API/Responses/ResponseLogin.h"
#include "Cores/Networking/API/Responses/ResponseMyBill.h"
#include "Cores/Networking/API/Responses/ResponseProfile.h"
#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"
#include "Cores/Networking/API/Responses/TopupMobileDataProvider.h"
#include "Cores/Networking/API/Responses/TypeTransaction.h"
#include "Cores/Networking/AppError.h"
#include "Cores/Networking/BaseResponse.h"
#include "Features/Bases/Payment/PaymentAnswer.h"
#include "Features/Bases/Topup/TopupViewModelData.h"
#include "Platform/Foundation/NSObject.h"
#include "Platform/Foundation/URLSession.h"
#include "Supports/Extensions/String+Money.h"

#include <any>

// The back end as the screens see it. Every operation calls back once: with a value, with an error, or with neither
// when nothing was sent.
class BaseViewModel : public NSObject {
public:
    using Hook = std::function<void()>; // onStart before sending, onComplete after the answer; either may be empty
    template <class T> using Callback = std::function<void(std::optional<T> value, std::optional<AppError> error)>;
    using AnyCallback = std::function<void(std::any value)>; // a record, an AppError, or nothing
    using DoneCallback = std::function<void(bool isDone, std::optional<AppError> error)>;
    using MessageCallback = std::function<void(bool isDone, std::optional<QString> message)>;

    static QString auditGenerate() { return StringUtils::auditGenerate(); }
    void setBearToken(const QString& token); // not called
    // Signs out on this device; the back end isn't told.
    void doLogout(); // not called
    // Fetches an address outside the back end. Without an answer the status is 500. Not called.
    void callUrl(
        const QString& url,
        std::function<void(int status, std::optional<QByteArray> body, std::optional<URLError> error)> dataResponse);

    // --- PIN. Without a profile none of these sends anything: the PIN's proof needs the user's id.
    bool hasZPayPin() const;
    // What shows a payment that the user knows it; none for other than six digits.
    std::optional<QString> proofOf(const QString& pin) const;
    void setPin(const QString& pin, DoneCallback callback);

    // A challenge is asked for with "OTP" when the PIN was forgotten, with "PASSCODE" to change it. The answer is kept
    // for the next step: confirmForgotPinOTP and setNewPinForgot, or confirmInputPin and changePin.
    void requestForgotPIN(const QString& authMode, Callback<ResponseForgotPasscode> callback, Hook onStart = {},
                          Hook onComplete = {});
    void confirmForgotPinOTP(const QString& otp, Callback<ResponseForgotPasscode> callback, Hook onStart = {},
                             Hook onComplete = {});
    void setNewPinForgot(const QString& pin, std::function<void(bool)> callback);
    void confirmInputPin(const QString& pin, Callback<ResponseForgotPasscode> callback, Hook onStart = {},
                         Hook onComplete = {});
    void changePin(const QString& pin, DoneCallback callback);
    void confirmLoginOTP(const QString& otp, Callback<ResponseLogin> callback, Hook onStart = {}, Hook onComplete = {});

    // --- What the session holds of the user. A failure clears it, except that `refreshUserProfile` keeps the profile.
    void getUserProfile(Callback<ResponseProfile> callback, Hook onStart = {}, Hook onComplete = {});
    void refreshUserProfile(Callback<ResponseProfile> callback, Hook onStart = {}, Hook onComplete = {});
    // Whether the host's phone number has an account: a bool, or an AppError.
    void checkAccount(AnyCallback callback);

    // --- Configuration, always answered on a later turn
    static void getAppConfig(Callback<ResponseAppConfig> onComplete);
    static void getAppConfigTemplate(Callback<BaseAPIResponse::ResponseAppConfigTemplate> onComplete); // not called

    // --- Banks and cards
    void getLinkBankCards(Callback<BaseAPIResponse::ResponseLinkBank> callback, Hook onStart = {},
                          Hook onComplete = {});
    void getSupportBankList(Callback<ResponseSupportBankList> callback, Hook onStart = {}, Hook onComplete = {});
    // The banks that accept transfers, direct ones first. The session keeps them as IBFT_BANKS.
    void fetchIBFTBankInfo(Callback<QList<ResponseSupportBankList::BankData>> callback);
    void verifyLinkBankHDBank(const RequestVerifyLinkBank& request, Callback<RawResponse> callback, Hook onStart = {},
                              Hook onComplete = {});

    // --- Sources of funds, and what the user's points are worth. What can't be read counts as nothing here.
    void getSofByService(const QString& service, std::optional<qint64> amount, AnyCallback callback);
    void getSofByMerchant(const QString& merchantID, std::optional<qint64> amount, AnyCallback callback,
                          Hook onStart = {}, Hook onComplete = {});
    void requestOrvaneExchange(qint64 amount, Callback<Orvane::ResponseOrvaneExchange> callback, Hook onStart = {},
                               Hook onComplete = {});

    // --- Transactions and fees
    void transactionDetails(const RequestTransactionDetail& request, Callback<ResponseTransactionDetail> callback);
    void getTransactionFee(qint64 amount, TypeTransaction type, Callback<qint64> callback, Hook onStart = {},
                           Hook onComplete = {});
    void getPaymentFee(qint64 amount, const QString& serviceCode, Callback<qint64> callback, Hook onStart = {},
                       Hook onComplete = {});

    // --- Authorising a payment
    void confirmTransactionPasscode(const QString& authCode, const QString& pinProof, PaymentReply reply);

    // --- Face ID: registered with a new device key, confirmed with the PIN, then switched on
    void
    calApiRegisterFaceId(bool isActive,
                         std::function<void(std::optional<QString> authCode, std::optional<QString> message)> callback);
    void calllApiVerifyFaceId(const QString& authCode, const QString& pinProof,
                              std::function<void(bool isDone, std::optional<QString> message, bool mayRetry)> callback);
    void calllApiActiveFaceId(bool active, MessageCallback callback);
    static bool keepFaceId(); // notes on this device that it is on for the signed-in user, and for nobody else

    // --- The partner bank's OTP. `asked` is the answer that asked for it, `request` the first payment request of
    // one of the four kinds below.
    void confirmPaymentHDOtp(const std::any& request, const Recorded& asked, const QString& otp, PaymentReply reply);
    void requestXQPaymentHDBankOTPConfirm(const RequestXQAPaymentBank& request, const Recorded& asked,
                                          const QString& otp, PaymentReply reply);
    void requestQrPaymentHDBankOTPConfirm(const RequestQRPaymentBank& request, const Recorded& asked,
                                          const QString& otp, PaymentReply reply);
    void requestZJPaymentHDBankOTPConfirm(const MerchantPayment::RequestPaymentWithBank& request, const Recorded& asked,
                                          const QString& otp, PaymentReply reply);
    void requestTransferFromHDBankOTPConfirm(const TransferWallet::RequestZpayTransfer& request, const Recorded& asked,
                                             const QString& otp, PaymentReply reply);
    void requestBillingHDBankOTPConfirm(const ResponseMyBill& bill,
                                        const BaseAPIResponse::ResponseLinkBank::CardData& card, bool isBonus,
                                        const Recorded& asked, const QString& otp, PaymentReply reply);
    void requestTopupMobilHDBankOTPConfirm(const TopupMobileDataProvider::TopupProvider& bill, bool isBonus,
                                           const Recorded& asked, const QString& otp, PaymentReply reply);
    void verifyTopupOTP(const TopupViewModelData& data, PaymentReply reply);

private:
    static constexpr int attempts = 4;

    int retryLeftActiveFaceId = attempts; // further tries after a wrong PIN
};
