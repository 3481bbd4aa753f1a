#pragma once

#include "Cores/Networking/API/Requests/Orvane.h"
#include "Cores/Networking/API/Requests/RequestQRPay.h"
#include "Cores/Networking/API/Requests/RequestQRPayVerify.h"
#include "Cores/Networking/API/Requests/RequestQRPaymentBank.h"
#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/ResponseQrCodeParse.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// What the back end does with a scanned code: takes it apart, checks it, and has it paid.
class QRViewModel : public BaseViewModel {
public:
    using Code = ResponseQrCodeParse;
    using Quote = Orvane::ResponseOrvaneExchange;

    // An answer that can't be read is an error without a message.
    void qrParse(const QString& code, Callback<Code> callback);
    // Whether the code can still be paid for its amount. One that wasn't sent hasn't passed.
    void qrCheck(const Code& codeParse, DoneCallback callback);

    // What every request to pay a code begins with, under a new audit number.
    static QROrder orderOf(const Code& code) { return {auditGenerate(), code.total(), code.note, code.qrInfo}; }
    static RequestQRPaymentBank bankRequest(const Code& code, const ListSof::BankData& source);

    void qrPay(const RequestQRPay& request, const PaymentReply& reply);
    void qrPayWithBank(const RequestQRPaymentBank& request, const PaymentReply& reply);
    // The first request, or with `isBiometric` the payment by Face ID.
    void qrPayWithOrvane(const Code& qrData, const Quote& points, bool isBiometric, const PaymentReply& reply);
    // From the bank of that request, or without one from the wallet.
    void doQRPayWithFaceId(const std::optional<RequestQRPaymentBank>& request, const Code& data,
                           const PaymentReply& reply);
    // Not called: the road of a payment confirms the PIN.
    void qrConfirmPasscode(const RequestQRPayVerify& request, Callback<QString> callback);
};
