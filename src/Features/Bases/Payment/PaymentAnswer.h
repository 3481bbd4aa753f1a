#pragma once

#include "Cores/Networking/API/Responses/ResponseLinkComesticBank.h"
#include "Cores/Networking/AppError.h"

#include <functional>
#include <variant>

// What the back end has said to a request of a payment, sorted by its content and not by the source of funds.

struct NotSent {};

// Only to a first request: the PIN will be checked against this.
struct AuthCode {
    QString code;
};

// The payment goes on in the form of the card's bank.
struct BankPage {
    ResponseLinkComesticBank page;
};

// There is a transaction. It is accepted, or waits for a code that the partner bank has sent: that depends on the card
// as well, and PaymentAttempt decides it.
struct Recorded {
    QString transactionId; // empty where a code is asked for without naming one
    QString rrn;
    QString traceNumber;
    std::optional<AppError> refusal; // that it came in
};

// The transaction's detail tells the rest.
struct Accepted {
    QString traceNumber;
};

struct Refused {
    AppError error;
};

// Money may have moved.
struct Unknown {
    AppError error;
};

using PaymentAnswer = std::variant<NotSent, AuthCode, BankPage, Recorded, Accepted, Refused, Unknown>;
using PaymentReply = std::function<void(const PaymentAnswer&)>; // is called once

// Only Pin, FaceId and Otp can move money: they are the confirming requests.
enum class PaymentStep { First, Pin, FaceId, Otp, Detail };

// Sorts the answer to a first request, a PIN or a payment by Face ID.
PaymentAnswer readPaymentAnswer(PaymentStep step, const std::optional<QString>& body,
                                const std::optional<AppError>& error);

// Sorts the end of a confirming request that has brought no record.
PaymentAnswer readFailure(const std::optional<AppError>& error);

// The trace number of a transaction that may yet complete in spite of the refusal.
std::optional<QString> transactionNamedBy(const AppError& refusal);
