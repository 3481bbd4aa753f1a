/*
 * Sends the one-time password that completes a payment or top-up already started with a bank. Four
 * kinds of payment request arrive as std::any, are told apart by type and pass through one
 * template that copies order and bank into a confirmation; bills and mobile top-ups build their
 * request again with requestToPay, and a direct top-up takes its fields from the screen's data.
 * Each sender ends in confirm, which replies with Accepted and a trace number or with what
 * readFailure makes of the error. Nothing is kept between calls, so the caller has to hold on to
 * the first request and the Recorded answer to it.
 */
#include "Cores/Networking/API/Requests/RequestQRPaymentVerifyOtp.h"
#include "Cores/Networking/API/Requests/RequestZPayPaymentVerifyOTP.h"
#include "Cores/Networking/API/Requests/TopupNapas.h"
#include "Cores/Networking/API/Responses/ResponseZPayTopupVerifyOTP.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/Payment/BillRequests.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Extensions/String+Number.h"

// Each confirmation repeats the first request, with an audit number of its own, the OTP, and what the bank called the
// transaction when it asked for that. The order is a base of both records, so that a new field of it is never lost
// here.

namespace {

// Overloads on the answer type let confirm read the trace number without knowing which field
// carries it. Another answer type used with confirm needs its own overload, or the template won't
// compile.
QString traceNumberOf(const ResponseZPayTopupVerifyOTP& answer) { return answer.transactionId; }
QString traceNumberOf(const TopupMobilePay::ResponseConfirmPasscode& answer) { return getString(answer.traceNumber); }

template <class Answer = ResponseZPayTopupVerifyOTP>
void confirm(const ApiService& request, const PaymentReply& reply) {
    // The lambda copies reply, so the caller's reference needn't live until the answer comes.
    request.requestRawBody(dataFor<Answer>([reply](const auto& answer, const auto& error) {
        reply(answer ? Accepted{traceNumberOf(*answer)} : readFailure(error));
    }));
}

// With the first request's bank as far as the confirmation names it.
template <class Confirmation>
Confirmation confirmationOf(const auto& request, const auto& method, const Recorded& asked, const QString& otp) {
    // Only the shared base comes from the request here. Its method isn't taken over whole but
    // field by field below, as far as the confirmation has a place for it.
    Confirmation confirmation{request};
    confirmation.auditNumber = BaseViewModel::auditGenerate();
    // Decided at compile time by the request: if its method has a subAccount, the confirmation's
    // method must have one too.
    if constexpr (requires { method.subAccount; }) confirmation.method.subAccount = method.subAccount;
    auto& bank = confirmation.method.bank;
    bank.bankId = method.bank.bankId;
    bank.token = method.bank.token;
    bank.cardNumber = method.bank.cardNumber;
    bank.transactionId = asked.transactionId;
    bank.otp = otp;
    // Here the confirmation decides, the other way round: where its bank has a channelId, the
    // request's bank must have one as well, or the instantiation fails.
    if constexpr (requires { bank.channelId; }) bank.channelId = method.bank.channelId;
    // The rrn is taken from the bank's answer, like the transaction id, and not from the first
    // request.
    if constexpr (requires { bank.rrn; }) bank.rrn = asked.rrn;
    return confirmation;
}
}

// The pointer form of any_cast gives null for another type instead of throwing, so an empty or
// unknown request falls through to NotSent and reply is still called. Only the exact type matches,
// not a derived one, so a further kind of request needs a branch of its own.
void BaseViewModel::confirmPaymentHDOtp(const std::any& request, const Recorded& asked, const QString& otp,
                                        PaymentReply reply) {
    if (const auto* ticket = std::any_cast<RequestXQAPaymentBank>(&request))
        return requestXQPaymentHDBankOTPConfirm(*ticket, asked, otp, reply);
    if (const auto* qr = std::any_cast<RequestQRPaymentBank>(&request))
        return requestQrPaymentHDBankOTPConfirm(*qr, asked, otp, reply);
    if (const auto* order = std::any_cast<MerchantPayment::RequestPaymentWithBank>(&request))
        return requestZJPaymentHDBankOTPConfirm(*order, asked, otp, reply);
    if (const auto* transfer = std::any_cast<TransferWallet::RequestZpayTransfer>(&request))
        return requestTransferFromHDBankOTPConfirm(*transfer, asked, otp, reply);
    reply(NotSent{});
}

void BaseViewModel::requestXQPaymentHDBankOTPConfirm(const RequestXQAPaymentBank& request, const Recorded& asked,
                                                     const QString& otp, PaymentReply reply) {
    const auto confirmation = confirmationOf<RequestZPayPaymentVerifyOTP>(request, request.method, asked, otp);
    confirm(ApiService::ZPAY_PAYMENT_HDBANK_CONFIRM_OTP(confirmation), reply);
}

void BaseViewModel::requestQrPaymentHDBankOTPConfirm(const RequestQRPaymentBank& request, const Recorded& asked,
                                                     const QString& otp, PaymentReply reply) {
    const auto confirmation = confirmationOf<RequestQRPaymentVerifyOtp>(request, request.method, asked, otp);
    confirm(ApiService::QR_PAYMENT_HDBANK_CONFIRM_OTP(confirmation), reply);
}

void BaseViewModel::requestZJPaymentHDBankOTPConfirm(const MerchantPayment::RequestPaymentWithBank& request,
                                                     const Recorded& asked, const QString& otp, PaymentReply reply) {
    const auto confirmation = confirmationOf<MerchantPayment::RequestHDWithOTP>(request, request.method, asked, otp);
    confirm(ApiService::MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP(confirmation), reply);
}

void BaseViewModel::requestTransferFromHDBankOTPConfirm(const TransferWallet::RequestZpayTransfer& request,
                                                        const Recorded& asked, const QString& otp, PaymentReply reply) {
    // A transfer's method is optional. Without one, a default method stands in, so the bank id,
    // token and card number keep their defaults while the transaction id and OTP are still filled
    // in.
    const auto method = request.method.value_or(TransferWallet::RequestZpayTransfer::Method());
    const auto confirmation = confirmationOf<TransferWallet::RequestHDWithOTP>(request, method, asked, otp);
    confirm(ApiService::ZPayTransferConfirmOtp(confirmation), reply);
}

// No first request is handed in; it is built again, so bill, card and isBonus must be the ones the
// payment was started with.
void BaseViewModel::requestBillingHDBankOTPConfirm(const ResponseMyBill& bill,
                                                   const BaseAPIResponse::ResponseLinkBank::CardData& card,
                                                   bool isBonus, const Recorded& asked, const QString& otp,
                                                   PaymentReply reply) {
    auto confirmation = requestToPay(bill, card, isBonus);
    // Relies on requestToPay filling in both method and bank when it is given a card. As a
    // reference, it writes straight into the confirmation.
    auto& bank = *confirmation.method->bank;
    bank.transactionId = asked.transactionId;
    bank.rrn = asked.rrn;
    bank.otp = otp;
    confirm(ApiService::BillVerifyOTP(confirmation), reply);
}

void BaseViewModel::requestTopupMobilHDBankOTPConfirm(const TopupMobileDataProvider::TopupProvider& bill, bool isBonus,
                                                      const Recorded& asked, const QString& otp, PaymentReply reply) {
    using Confirmation = TopupMobilePay::Request;
    auto confirmation = requestToPay(bill, isBonus);
    // A copy this time, which has to be put back into the method below. Only a selected card gives
    // a bank to start from; without one, the transaction id, rrn and OTP are all that is set.
    auto bank = bill.selectedCard ? *confirmation.method->bank : Confirmation::Bank();
    bank.transactionID = asked.transactionId;
    bank.rrn = asked.rrn;
    bank.otp = otp;
    // Replaces the method as a whole, so isBonus has to be given again.
    confirmation.method = Confirmation::Method{bank, isBonus};
    confirm<TopupMobilePay::ResponseConfirmPasscode>(ApiService::TopupMobilVerifyOTP(confirmation), reply);
}

void BaseViewModel::verifyTopupOTP(const TopupViewModelData& data, PaymentReply reply) {
    // No order goes along: the card token and the transaction id stand for the top-up, and data
    // already holds that id, so no Recorded is needed. The designated initialisers must stay in
    // the order in which the record declares its fields.
    const TopupNapas::RequestConfirmDirectBankOTP confirmation{
        .auditNumber = auditGenerate(),
        .token = data.cardData.bankToken,
        .transactionId = getString(data.transactionId),
        .otp = getString(data.otp),
    };
    confirm(ApiService::ZPAY_TOPUP_VERIFY_OTP(confirmation), reply);
}
