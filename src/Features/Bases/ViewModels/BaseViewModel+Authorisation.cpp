/*
 * Sends the code and the PIN proof that confirm a transaction, and has readPaymentAnswer turn the
 * raw body or error into the reply for the PIN step.
 */
#include "Cores/Networking/API/Requests/RequestConfirmPasscode.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

void BaseViewModel::confirmTransactionPasscode(const QString& authCode, const QString& pinProof, PaymentReply reply) {
    ApiService::CONFIRM_PASSCODE_TRANSACTION(RequestConfirmPasscodeTransaction{authCode, pinProof})
        .requestRawBody(
            [reply](const auto& body, const auto& error) { reply(readPaymentAnswer(PaymentStep::Pin, body, error)); });
}
