/*
 * Fetches the payment sources for one direction of payment and builds the request body for a
 * directly linked bank. An answer reaches the callback as filtered sources, as an error or, if it
 * is of neither type, as two empty values.
 */
#include "Features/TopupWithdraw/FundsViewModel.h"

#include "Features/Bases/Sources/LinkedSources.h"

void FundsViewModel::getBankSources(TypeTransaction type, qint64 amount, Callback<Sources> callback) {
    getSofByService(type == TypeTransaction::WITHDRAW ? "CASHOUT" : "CASHIN", amount, [callback](std::any answer) {
        if (const auto* error = std::any_cast<AppError>(&answer)) return callback(std::nullopt, *error);
        auto* sources = std::any_cast<Sources>(&answer);
        if (!sources) return callback(std::nullopt, std::nullopt);
        sources->removeIf(isOwnBalance);
        callback(*sources, std::nullopt);
    });
}

TopupNapas::RequestDirectBank FundsViewModel::directBankRequest(qint64 amount, const PaymentCard& card) {
    // Filled by position, so the order must match the fields of the request type.
    return {auditGenerate(), card.bankToken, amount, card.cardNumber, card.bankID};
}
