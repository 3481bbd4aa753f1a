#include "Features/TopupWithdraw/FundsViewModel.h"

static bool isOwnBalance(const ListSof::BankData& source) {
    const QStringList wallets{"WALLET", "SUB_WALLET"};
    return source.channelId == "ZUVELAPAY" && wallets.contains(source.cardType) && wallets.contains(source.id);
}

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
    return {auditGenerate(), card.bankToken, amount, card.cardNumber, card.bankID};
}
