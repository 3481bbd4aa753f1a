#include "Cores/Networking/API/Requests/RequestBillPay.h"
#include "Cores/Networking/API/Requests/RequestQRPaymentVerifyOtp.h"
#include "Cores/Networking/API/Requests/RequestZPayPaymentVerifyOTP.h"
#include "Cores/Networking/API/Requests/TopupMobilePay.h"
#include "Cores/Networking/API/Requests/TopupNapas.h"
#include "Cores/Networking/API/Responses/ResponseConfirmPasscodeTransaction.h"
#include "Cores/Networking/API/Responses/ResponsePasscodeThenOtpError.h"
#include "Cores/Networking/API/Responses/ResponseZPayTopupVerifyOTP.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Extensions/String+Number.h"

// Each confirmation repeats the first request, with an audit number of its own, the OTP, and what the bank called the
// transaction when it asked for that.

namespace {

struct Asked {
    QString transactionId;
    QString rrn;
};

Asked askedBy(const std::any& answer) {
    using Transaction = std::shared_ptr<BaseAPIResponse::ResponseConfirmPasscodeTransaction>;
    if (const auto* transaction = std::any_cast<Transaction>(&answer))
        return {(*transaction)->transactionId, getString((*transaction)->rrn)};
    const auto* refusal = std::any_cast<ResponsePasscodeThenOtpError>(&answer);
    if (!refusal || !refusal->resData) return {};
    return {getString(refusal->resData->transactionId), getString(refusal->resData->rrn)};
}

// The bank of the first request, as far as the confirmation names it.
template <class Bank> Bank withOTP(const auto& paying, const std::any& responseOtp, const QString& otp) {
    const auto asked = askedBy(responseOtp);
    Bank bank{.bankId = paying.bankId, .token = paying.token, .cardNumber = paying.cardNumber};
    bank.transactionId = asked.transactionId;
    bank.otp = otp;
    if constexpr (requires { bank.channelId; }) bank.channelId = paying.channelId;
    if constexpr (requires { bank.rrn; }) bank.rrn = asked.rrn;
    return bank;
}

}

void BaseViewModel::confirmPaymentHDOtp(const std::any& request, const std::any& responseOtp, const QString& otp,
                                        AnyCallback callback) {
    if (const auto* ticket = std::any_cast<RequestXQAPaymentBank>(&request))
        return requestXQPaymentHDBankOTPConfirm(*ticket, responseOtp, otp, callback);
    if (const auto* qr = std::any_cast<RequestQRPaymentBank>(&request))
        return requestQrPaymentHDBankOTPConfirm(*qr, responseOtp, otp, callback);
    if (const auto* order = std::any_cast<MerchantPayment::RequestPaymentWithBank>(&request))
        return requestZJPaymentHDBankOTPConfirm(*order, responseOtp, otp, callback);
    if (const auto* transfer = std::any_cast<TransferWallet::RequestZpayTransfer>(&request))
        return requestTransferFromHDBankOTPConfirm(*transfer, responseOtp, otp, callback);
    callback({});
}

void BaseViewModel::requestXQPaymentHDBankOTPConfirm(const RequestXQAPaymentBank& request, const std::any& responseOtp,
                                                     const QString& otp, AnyCallback callback) {
    using Confirmation = RequestZPayPaymentVerifyOTP;
    const Confirmation confirmation{
        .auditNumber = auditGenerate(),
        .amount = request.amount,
        .merchantID = request.merchantID,
        .orderId = request.orderId,
        .details = {.bookingId = request.details.bookingId},
        .method = {request.method.subAccount, withOTP<Confirmation::Bank>(request.method.bank, responseOtp, otp)},
    };
    ApiService::ZPAY_PAYMENT_HDBANK_CONFIRM_OTP(confirmation)
        .requestRawBody(anyFor<ResponseZPayTopupVerifyOTP>(callback));
}

void BaseViewModel::requestQrPaymentHDBankOTPConfirm(const RequestQRPaymentBank& request, const std::any& responseOtp,
                                                     const QString& otp, AnyCallback callback) {
    using Confirmation = RequestQRPaymentVerifyOtp;
    const Confirmation confirmation{
        .auditNumber = auditGenerate(),
        .amount = request.amount,
        .content = request.content,
        .qrInfo = request.qrInfo,
        .method = {request.method.subAccount, withOTP<Confirmation::Bank>(request.method.bank, responseOtp, otp)},
    };
    ApiService::QR_PAYMENT_HDBANK_CONFIRM_OTP(confirmation)
        .requestRawBody(anyFor<ResponseZPayTopupVerifyOTP>(callback));
}

void BaseViewModel::requestZJPaymentHDBankOTPConfirm(const MerchantPayment::RequestPaymentWithBank& request,
                                                     const std::any& responseOtp, const QString& otp,
                                                     AnyCallback callback) {
    using Confirmation = MerchantPayment::RequestHDWithOTP;
    const Confirmation confirmation{
        .auditNumber = auditGenerate(),
        .amount = request.amount,
        .orderId = request.orderId,
        .method = {withOTP<Confirmation::Bank>(request.method.bank, responseOtp, otp)},
    };
    ApiService::MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP(confirmation)
        .requestRawBody(anyFor<ResponseZPayTopupVerifyOTP>(callback));
}

void BaseViewModel::requestTransferFromHDBankOTPConfirm(const TransferWallet::RequestZpayTransfer& request,
                                                        const std::any& responseOtp, const QString& otp,
                                                        AnyCallback callback) {
    using Confirmation = TransferWallet::RequestHDWithOTP;
    const auto method = request.method.value_or(TransferWallet::RequestZpayTransfer::Method());
    const Confirmation confirmation{
        .auditNumber = auditGenerate(),
        .transactionCode = request.transactionCode,
        .toUserId = request.toUserId,
        .amount = request.amount,
        .content = request.content,
        .method = {withOTP<Confirmation::Bank>(method.bank, responseOtp, otp)},
    };
    ApiService::ZPayTransferConfirmOtp(confirmation).requestRawBody(anyFor<ResponseZPayTopupVerifyOTP>(callback));
}

void BaseViewModel::requestBillingHDBankOTPConfirm(const ResponseMyBill& bill,
                                                   const BaseAPIResponse::ResponseLinkBank::CardData& card,
                                                   bool isBonus, const std::any& responseOtp, const QString& otp,
                                                   AnyCallback callback) {
    using Confirmation = RequestBillPay;
    const auto package = bill.selectedPackage.value_or(ResponseMyBill::PackageList());
    const auto asked = askedBy(responseOtp);
    const Confirmation::Details details{
        .customerCode = bill.customerCode,
        .customerName = bill.customerName,
        .customerAddress = bill.customerAddress,
        .period = bill.periodMY,
        .periodDate = bill.billMY,
        .provider = bill.providerName,
        .packageID = package.packageID,
        .packageNumberOfMonth = package.numberOfMonth,
        .packageDescription = package.promoDesc,
    };
    const Confirmation::Method::Bank bank{
        .bankId = card.bankID,
        .channelId = card.channelID,
        .token = card.bankToken,
        .cardNumber = card.cardNumber,
        .transactionId = asked.transactionId,
        .rrn = asked.rrn,
        .otp = otp,
    };
    const Confirmation confirmation{
        .auditNumber = auditGenerate(),
        .amount = bill.total(),
        .orderId = bill.orderID,
        .service = bill.service,
        .content = "",
        .details = details,
        .method = Confirmation::Method{bank, isBonus},
    };
    ApiService::BillVerifyOTP(confirmation).requestRawBody(anyFor<ResponseZPayTopupVerifyOTP>(callback));
}

void BaseViewModel::requestTopupMobilHDBankOTPConfirm(const TopupMobileDataProvider::TopupProvider& bill, bool isBonus,
                                                      const std::any& responseOtp, const QString& otp,
                                                      AnyCallback callback) {
    using Confirmation = TopupMobilePay::Request;
    const auto pack = bill.selectedPack.value_or(TopupMobileDataProvider::TopupInfo());
    const auto asked = askedBy(responseOtp);
    Confirmation::Bank bank{.transactionID = asked.transactionId, .rrn = asked.rrn, .otp = otp};
    if (const auto& card = bill.selectedCard) {
        bank.bankID = card->bankID;
        bank.token = card->bankToken;
        bank.cardNumber = card->cardNumber;
        bank.channelID = card->channelID;
    }
    const Confirmation confirmation{
        .auditNumber = auditGenerate(),
        .service = bill.service,
        .providerID = bill.providerID,
        .topupPhone = bill.selectedPhone,
        .topupCode = pack.code,
        .amount = pack.amount,
        .details = Confirmation::Details{pack.amount, pack.detailName(), bill.providerName},
        .method = Confirmation::Method{bank, isBonus},
    };
    ApiService::TopupMobilVerifyOTP(confirmation)
        .requestRawBody(anyFor<TopupMobilePay::ResponseConfirmPasscode>(callback));
}

void BaseViewModel::verifyTopupOTP(const TopupViewModelData& data, Callback<ResponseZPayTopupVerifyOTP> callback,
                                   Hook onStart, Hook onComplete) {
    const TopupNapas::RequestConfirmDirectBankOTP confirmation{
        .auditNumber = auditGenerate(),
        .token = data.cardData.bankToken,
        .transactionId = getString(data.transactionId),
        .otp = getString(data.otp),
    };
    ApiService::ZPAY_TOPUP_VERIFY_OTP(confirmation).requestRawBody(dataFor(callback), onStart, onComplete);
}
