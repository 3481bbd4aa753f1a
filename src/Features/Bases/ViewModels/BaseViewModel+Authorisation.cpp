#include "Cores/Networking/API/Requests/RequestConfirmPasscode.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "ZuvelaPay.h"

void BaseViewModel::confirmTransactionPasscode(const QString& authCode, PaymentReply reply) {
    const RequestConfirmPasscodeTransaction request{authCode, ZPay::shared()->TempEnterPASSCODE()};
    ApiService::CONFIRM_PASSCODE_TRANSACTION(request).requestRawBody(
        [reply](const auto& body, const auto& error) { reply(readPaymentAnswer(PaymentStep::Pin, body, error)); });
}
