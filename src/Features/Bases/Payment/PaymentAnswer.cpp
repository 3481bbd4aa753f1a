/*
 * Sorts the body or error of a payment request into one PaymentAnswer. The text comes from the
 * error's raw response if there is an error, else from the body, so that a refusal can still yield
 * a transaction or a bank's page. The order of the checks decides the result: a first request has
 * its own reading, then come PIN refusals, then a form or a transaction, and last the bare
 * failure.
 */
#include "Features/Bases/Payment/PaymentAnswer.h"

#include "Cores/Networking/API/Responses/ResponseConfirmPasscodeTransaction.h"
#include "Cores/Networking/API/Responses/ResponsePasscodeThenOtpError.h"
#include "Cores/Networking/API/Responses/ResponseTransactionError.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Supports/Extensions/String+Number.h"

namespace {

bool isAnyOf(const std::optional<AppError>& error, const QStringList& codes) {
    return error && codes.contains(error->errorCode);
}

// With one of these codes a transaction record is read as Accepted, and a failure that names no
// transaction as Unknown.
bool isBeingProcessed(const std::optional<AppError>& error) { return isAnyOf(error, {"049", "050", "051", "900"}); }

// A wrong or locked PIN has paid nothing, whatever else its refusal carries.
bool isAboutThePin(const std::optional<AppError>& error) { return isAnyOf(error, {"047", "183", "912"}); }

// The request has left, and nothing readable has come back. With a failed key check it never left.
bool isLost(const AppError& error) {
    if (error.errorCode != code_no_response_data) return false;
    const auto envelope = JsonUtils::parse<ErrorResponse>(error.rawResponse);
    // The server may send this very code itself. Its envelope then repeats the code in resCode,
    // which makes it a readable answer and not a lost one.
    const bool isServersOwn = envelope && envelope->resCode == error.errorCode;
    return !isServersOwn && !getString(error.errMessage).endsWith(" (SSL Pinning)");
}

// All services answer a first request alike.
struct FirstAnswer {
    QString authCode;

    static void fields(auto& json, auto& answer) { json("authCode", answer.authCode); }
};

// Gives AuthCode, Refused or NotSent, but never Unknown, since a first request moves no money.
PaymentAnswer readFirstAnswer(const QString& text, const std::optional<AppError>& failure) {
    if (const auto answer = responseWith<FirstAnswer>(text)) return AuthCode{answer->authCode};
    if (failure) return Refused{*failure};
    return NotSent{};
}

// A paid transaction may name its bank as a bank's page does: only the form tells them apart.
std::optional<PaymentAnswer> readRecord(const QString& text, const std::optional<AppError>& refusal) {
    const auto page = responseWith<ResponseLinkComesticBank>(text);
    if (page && !getString(page->htmlForm).isEmpty()) return BankPage{*page};
    if (const auto transaction = responseWith<BaseAPIResponse::ResponseConfirmPasscodeTransaction>(text)) {
        const auto traceNumber = getString(transaction->traceNumber);
        if (isBeingProcessed(refusal)) return Accepted{traceNumber}; // the bank has sent no code
        return Recorded{transaction->transactionId, getString(transaction->rrn), traceNumber, refusal};
    }
    // Neither a form nor a transaction was found, but the trace number is enough to look the
    // payment up.
    if (page) return Accepted{page->traceNumber};
    return std::nullopt;
}

// Missing data falls back to empty fields at each level, so the result may have an empty
// transactionId. The refusal goes along because its code is what asks for the OTP.
Recorded otpWithoutRecord(const AppError& refusal) {
    using Answer = ResponsePasscodeThenOtpError;
    const auto data =
        JsonUtils::parse<Answer>(refusal.rawResponse).value_or(Answer()).resData.value_or(Answer::ResData());
    return {getString(data.transactionId), getString(data.rrn), getString(data.traceNumber), refusal};
}
}

PaymentAnswer readPaymentAnswer(PaymentStep step, const std::optional<QString>& body,
                                const std::optional<AppError>& error) {
    const auto text = getString(error ? error->rawResponse : body);
    if (step == PaymentStep::First) return readFirstAnswer(text, withoutData(body, error));
    // Must come before readRecord, which would take transaction data in such a refusal for a
    // payment.
    if (isAboutThePin(error)) return Refused{*error};
    if (const auto answer = readRecord(text, error)) return *answer;
    if (step == PaymentStep::Pin && isAnyOf(error, {"100"})) return otpWithoutRecord(*error);
    return readFailure(withoutData(body, error));
}

PaymentAnswer readFailure(const std::optional<AppError>& error) {
    if (!error) return NotSent{};
    // A refusal "050" without a trace number becomes Unknown. With one it stays Refused, and the
    // caller gets the number from transactionNamedBy.
    if ((isBeingProcessed(error) && !transactionNamedBy(*error)) || isLost(*error)) return Unknown{*error};
    return Refused{*error};
}

std::optional<QString> transactionNamedBy(const AppError& refusal) {
    using namespace ResponseTransactionError;
    const auto answer = JsonUtils::parse<APIResponse<Data>>(refusal.rawResponse);
    if (isAboutThePin(refusal) || !answer || !answer->resData) return std::nullopt;
    return answer->resData->traceNumber;
}
