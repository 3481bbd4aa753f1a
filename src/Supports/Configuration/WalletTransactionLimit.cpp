/*
 * Finds the smallest or largest amount by joining two limits: the general one of the flow, which
 * flowOf() gets from Config, and the bank's own. Where both count the stricter wins; where the
 * bank has none, the general one holds.
 */
#include "Supports/Configuration/WalletTransactionLimit.h"

#include "Supports/Configuration/Config.h"
#include "ZuvelaPay.h"

namespace {

using LimitConfig = ResponseAppConfig::LimitConfig;

// Where the configuration keeps a flow's limits, and the limits that hold without a bank.
struct Flow {
    // Null for a type without an entry in the remote configuration; the settings' default limits
    // then serve as the general ones.
    std::optional<ResponseAppConfig::LimitData> LimitConfig::*entry = nullptr;
    qint64 (*min)() = Config::minDefaultLimit;
    qint64 (*max)() = Config::maxDefaultLimit;

    // Tells a configured limit from Config's fallback, which the min and max functions return
    // without a difference.
    bool isConfigured() const {
        const auto& config = ZPay::shared()->APP_CONFIG;
        return entry && config && config->limitConfig && *config->limitConfig.*entry;
    }
};

Flow flowOf(TypeTransaction type) {
    switch (type) {
    case TypeTransaction::TOPUP:
        return {&LimitConfig::cashIn, Config::minTopupLimit, Config::maxTopupLimit};
    case TypeTransaction::WITHDRAW:
        return {&LimitConfig::cashOut, Config::minWithdrawLimit, Config::maxWithdrawLimit};
    case TypeTransaction::TRANSFER:
        return {&LimitConfig::transferMoney, Config::minTransferLimit, Config::maxTransferLimit};
    case TypeTransaction::TRANSFER_IBFT:
        return {&LimitConfig::transferIBFT, Config::minTransferIBFTLimit, Config::maxTransferIBFTLimit};
    default:
        return {};
    }
}

}

qint64 WalletTransactionLimit::getTransferLimit(const Bank& bank, TypeTransaction transferType, LimitType limitType) {
    const bool isWithdrawal = transferType == TypeTransaction::WITHDRAW;
    const bool isMin = limitType == LimitType::min;
    const auto flow = flowOf(transferType);
    const auto general = isMin ? flow.min() : flow.max();

    const auto supported = bank ? bank->supportBank() : std::nullopt;
    if (!supported) return general;
    // Every type but a withdrawal takes the bank's cash-in limits, transfers included.
    const auto own = isWithdrawal ? (isMin ? supported->cashoutMin : supported->cashoutMax)
                                  : (isMin ? supported->cashinMin : supported->cashinMax);
    if (!own) return general;

    // Only withdrawals stay within the defaults too.
    if (!isWithdrawal && !flow.isConfigured()) return *own;
    // The stricter end wins: a bank minimum of 5000 against 1000 gives 5000, a maximum of 20000000
    // against 10000000 gives 10000000. With no cashIn entry, a bank's top-up minimum of 500 has
    // already been returned above, while a withdrawal's 500 is raised to 1000 here.
    return isMin ? std::max(*own, general) : std::min(*own, general);
}
