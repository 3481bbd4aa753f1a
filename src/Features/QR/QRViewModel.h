#pragma once

#include "Cores/Networking/API/Requests/Orvane.h"
#include "Cores/Networking/API/Requests/RequestQRPayVerify.h"
#include "Cores/Networking/API/Requests/RequestQRPaymentBank.h"
#include "Cores/Networking/API/Responses/ResponseQrCodeParse.h"
#include "Features/Bases/Payment/PaymentSource.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// What the back end does with a scanned code: takes it apart, checks it, and has it paid.
class QRViewModel : public BaseViewModel {
public:
    using Code = ResponseQrCodeParse;
    using Quote = Orvane::ResponseOrvaneExchange;

    // With neither a card nor points, the wallet pays.
    struct Order {
        Code code;
        std::optional<PaymentCard> card;
        std::optional<Quote> points;
    };

    void qrParse(const QString& code, Callback<Code> callback);
    // Whether the code can still be paid for its amount. One that wasn't sent hasn't passed.
    void qrCheck(const Code& codeParse, DoneCallback callback);

    void qrPay(const Order& order, PaymentReply reply);
    void doQRPayWithFaceId(const Order& order, PaymentReply reply);
    void qrConfirmPasscode(const RequestQRPayVerify& request, Callback<QString> callback);

    // The last first request from a bank, which the bank's OTP confirms.
    std::optional<RequestQRPaymentBank> requestDataBank;
};
