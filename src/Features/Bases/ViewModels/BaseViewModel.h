#pragma once

#include "Cores/Networking/API/Requests/RequestLinkHDBank.h"
#include "Cores/Networking/API/Requests/RequestTransactionDetail.h"
#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/ResponseAccountBalance.h"
#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Cores/Networking/API/Responses/ResponseAppConfigTemplate.h"
#include "Cores/Networking/API/Responses/ResponseForgotPasscode.h"
#include "Cores/Networking/API/Responses/ResponseLogin.h"
#include "Cores/Networking/API/Responses/ResponseMyBill.h"
#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"
#include "Cores/Networking/API/Responses/TopupMobileDataProvider.h"
#include "Cores/Networking/API/Responses/TypeTransaction.h"
#include "Cores/Networking/AppError.h"
#include "Features/Bases/ViewModels/LinkBankState.h"
#include "Platform/Foundation/NSObject.h"

// The back end as the screens see it. Every outcome goes to the callback: a value, an error, or neither when nothing
// was sent. A view model lives until its answers have come.
class BaseViewModel : public NSObject {
public:
    using Hook = std::function<void()>; // onStart before sending, onComplete after the answer; either may be empty
    template <class T> using Callback = std::function<void(std::optional<T> value, std::optional<AppError> error)>;
    using AnyCallback = std::function<void(std::any value)>; // a record, an AppError, or nothing

    QString auditGenerate() const; // fresh at every call
    void setBearToken(const QString& token);

    // --- PIN
    bool hasZPayPin() const;
    bool validatePin(const QString& pin); // keeps six digits for the payment that follows
    void setPin(const QString& pin, std::function<void(bool, std::optional<AppError>)> callback);
    void setNewPinForgot(const QString& pin, std::function<void(bool)> callback);
    void changePin(const QString& oldPin, const QString& pin,
                   std::function<void(bool, std::optional<AppError>)> callback);
    void confirmInputPin(const QString& pin, Callback<ResponseForgotPasscode> callback, Hook onStart = {},
                         Hook onComplete = {});
    void confirmForgotPinOTP(const QString& otp, Callback<ResponseForgotPasscode> callback, Hook onStart = {},
                             Hook onComplete = {});
    void requestForgotPIN(const QString& authMode, Callback<ResponseForgotPasscode> callback, Hook onStart = {},
                          Hook onComplete = {});

    // --- Session
    void getUserProfile(Callback<std::any> callback, Hook onStart = {}, Hook onComplete = {});
    void getAccountBalance(Callback<ResponseAccountBalance> callback, Hook onStart = {}, Hook onComplete = {});
    void getAccountSubBalance(Callback<ResponseAccountBalance> callback, Hook onStart = {}, Hook onComplete = {});
    void verifyLinkBankHDBank(const RequestVerifyLinkBank& request, Callback<std::any> callback, Hook onStart = {},
                              Hook onComplete = {});
    void confirmLoginOTP(const QString& otp, Callback<ResponseLogin> callback, Hook onStart = {}, Hook onComplete = {});
    void doLogout();
    void callUrl(
        const QString& url,
        std::function<void(qint64 status, std::optional<QByteArray> body, std::optional<QString> error)> dataResponse);

    // --- Configuration, banks, fees, transactions
    static void getAppConfig(Callback<ResponseAppConfig> onComplete);
    static void getAppConfigTemplate(Callback<BaseAPIResponse::ResponseAppConfigTemplate> onComplete);
    void getLinkBankCards(Callback<LinkBankState::Any> callback, Hook onStart = {}, Hook onComplete = {});
    void getSupportBankList(Callback<LinkBankState::Any> callback, Hook onStart = {}, Hook onComplete = {});
    void transactionDetails(const RequestTransactionDetail& request, Callback<ResponseTransactionDetail> callback);
    void getTransactionFee(qint64 amount, TypeTransaction type, const QString& bankID, Callback<qint64> callback,
                           Hook onStart = {}, Hook onComplete = {});
    void getPaymentFee(qint64 amount, const QString& serviceCode, Callback<qint64> callback, Hook onStart = {},
                       Hook onComplete = {});
    void checkAccount(AnyCallback callback);

    // --- Authorising a payment
    void confirmTransactionPasscode(const QString& authCode, Callback<std::any> callback, Hook onStart = {},
                                    Hook onComplete = {});
    std::any parseFaceIdRespone(const std::optional<QString>& body, const std::optional<AppError>& error);
    void
    calApiRegisterFaceId(bool isActive,
                         std::function<void(std::optional<QString> authCode, std::optional<QString> message)> callback);
    void calllApiVerifyFaceId(const QString& authCode, std::function<void(std::any result, bool mayRetry)> callback);
    void calllApiActiveFaceId(bool active, AnyCallback callback);

    // --- The partner bank's one-time code. `request` is the first payment request, `responseOtp` the answer that
    // asked.
    void confirmPaymentHDOtp(const std::any& request, const std::any& responseOtp, const QString& otp,
                             AnyCallback callback);
    void requestXQPaymentHDBankOTPConfirm(const std::any& request, const std::any& responseOtp, const QString& otp,
                                          AnyCallback callback);
    void requestQrPaymentHDBankOTPConfirm(const std::any& request, const std::any& responseOtp, const QString& otp,
                                          AnyCallback callback);
    void requestZJPaymentHDBankOTPConfirm(const std::any& request, const std::any& responseOtp, const QString& otp,
                                          AnyCallback callback);
    void requestTransferFromHDBankOTPConfirm(const std::any& request, const std::any& responseOtp, const QString& otp,
                                             AnyCallback callback);
    void requestBillingHDBankOTPConfirm(const ResponseMyBill& bill,
                                        const BaseAPIResponse::ResponseLinkBank::CardData& card, bool isBonus,
                                        const std::any& responseOtp, const QString& otp, AnyCallback callback);
    void requestTopupMobilHDBankOTPConfirm(const TopupMobileDataProvider::TopupProvider& bill, bool isBonus,
                                           const std::any& responseOtp, const QString& otp, AnyCallback callback);

    // --- Sources of funds and points
    void getSofBy(const QString& service, std::optional<qint64> amount, AnyCallback callback);
    void getSofBy(const QString& merchantID, std::optional<qint64> amount, AnyCallback callback, Hook onStart,
                  Hook onComplete);
    void requestOrvaneExchange(qint64 amount, Callback<std::any> callback, Hook onStart = {}, Hook onComplete = {});

private:
    qint64 retryLeftActiveFaceId = 4;
};
