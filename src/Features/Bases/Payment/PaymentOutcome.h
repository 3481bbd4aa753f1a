#pragma once

#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"
#include "Features/Bases/Payment/PaymentAnswer.h"

// Stands where a transaction has no trace number, or none is known.
inline const QString noTraceNumber = QStringLiteral("--");

// How a payment has ended. Without a detail it is pending if there is a trace number, else it has failed.
struct PaymentOutcome {
    PaymentStep step = PaymentStep::First; // whose answer ended it
    std::optional<ResponseTransactionDetail> detail;
    std::optional<AppError> error;
    std::optional<QString> traceNumber; // present: it may have been paid
    // For the result to show: the detail, or else a failed or pending one that is made here. The road fills it in.
    ResponseTransactionDetail record;
};

// What is paid. It makes the result where the back end gives no detail.
struct RecordTexts {
    QString serviceCode;
    QString title;
    qint64 amount = 0;
    QString source;          // left empty: the card that pays, as `sourceText` names it
    bool isIncoming = false; // into the wallet
};

ResponseTransactionDetail recordOf(const PaymentOutcome& outcome, const RecordTexts& texts);
