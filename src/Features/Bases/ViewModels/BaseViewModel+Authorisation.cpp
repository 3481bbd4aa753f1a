#include "Cores/Networking/API/Requests/RequestConfirmPasscode.h"
#include "Cores/Networking/API/Responses/ResponseConfirmPasscodeTransaction.h"
#include "Cores/Networking/API/Responses/ResponseLinkComesticBank.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Extensions/String+Number.h"
#include "ZuvelaPay.h"

namespace {

using Transaction = std::shared_ptr<BaseAPIResponse::ResponseConfirmPasscodeTransaction>;

bool asksForOTP(const std::optional<AppError>& error) {
    return error && (error->errorCode == "100" || error->errorCode == "910");
}

// A paid transaction may name its bank as a bank's page does: only the form tells them apart.
std::any outcome(const std::optional<QString>& body, const std::optional<AppError>& error) {
    const auto text = getString(error ? error->rawResponse : body);
    const auto page = responseWith<ResponseLinkComesticBank>(text);
    if (page && !getString(page->htmlForm).isEmpty()) return *page;
    if (const auto transaction = responseWith<Transaction>(text)) return *transaction;
    return page ? std::any(*page) : std::any();
}

void expectOTP(const std::any& outcome) {
    if (const auto* transaction = std::any_cast<Transaction>(&outcome)) (*transaction)->withOtp = true;
}

bool hasReference(const std::any& outcome) {
    const auto* transaction = std::any_cast<Transaction>(&outcome);
    return transaction && !getString((*transaction)->rrn).isEmpty();
}

}

void BaseViewModel::confirmTransactionPasscode(const QString& authCode,
                                               std::function<void(std::any, std::optional<AppError>)> callback,
                                               Hook onStart, Hook onComplete) {
    const RequestConfirmPasscodeTransaction request{authCode, ZPay::shared()->TempEnterPASSCODE()};
    ApiService::CONFIRM_PASSCODE_TRANSACTION(request).requestRawBody(
        [callback](const auto& body, const auto& error) {
            const auto value = outcome(body, error);
            if (error ? asksForOTP(error) : hasReference(value)) expectOTP(value);
            callback(value, value.has_value() ? error : withoutData(body, error));
        },
        onStart, onComplete);
}

std::any BaseViewModel::parseFaceIdRespone(const std::optional<QString>& body, const std::optional<AppError>& error) {
    const auto value = outcome(body, error);
    if (asksForOTP(error) || hasReference(value)) expectOTP(value);
    if (value.has_value()) return value;
    const auto reason = withoutData(body, error);
    return reason ? std::any(*reason) : std::any();
}
