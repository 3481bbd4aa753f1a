/*
 * Separates the wallet from the linked banks, ranks those for an amount and finds one to stand in
 * for the wallet. `walletStandIn` looks at the first entry only, so it counts on the order that
 * `linkedSources` makes.
 */
#include "Features/Bases/Sources/LinkedSources.h"

#include "Balances.h"
#include "Features/Bases/Amounts/AmountLimits.h"

static const QStringList wallets{"WALLET", "SUB_WALLET"};

bool isOwnBalance(const ListSof::BankData& source) {
    return source.channelId == "ZUVELAPAY" && wallets.contains(source.cardType) && wallets.contains(source.id);
}

bool isWallet(const ListSof::BankData& source) {
    return source.channelId == "ZUVELAPAY" || wallets.contains(source.cardType) || wallets.contains(source.id);
}

QList<ListSof::BankData> linkedSources(const QList<ListSof::BankData>& sources, qint64 amount, TypeTransaction type) {
    struct Ranked {
        // Compared from left to right, true before false: an active source that is over its
        // maximum still beats an inactive one that is within its limits. The link time decides
        // last, the greater one first.
        std::tuple<bool, bool, bool, bool, double> rank;
        const ListSof::BankData* source;
    };
    std::vector<Ranked> ranked;
    for (const auto& source : sources) {
        if (isWallet(source) || (type == TypeTransaction::WITHDRAW && source.channelId == "NAPAS")) continue;
        const auto limits = AmountLimits::of(source, type);
        ranked.push_back(
            {{source.active, limits.min <= amount, amount <= limits.max, source.isDirectBank(), source.linkTime()},
             &source});
    }
    // Sources of equal rank keep the order in which they came. The pointers lead into `sources`,
    // which stays unchanged until they are copied out.
    std::stable_sort(ranked.begin(), ranked.end(), [](auto& one, auto& other) { return one.rank > other.rank; });
    QList<ListSof::BankData> sorted;
    for (const auto& [rank, source] : ranked) sorted.append(*source);
    return sorted;
}

std::optional<ListSof::BankData> walletStandIn(const QList<ListSof::BankData>& linked, qint64 amount,
                                               TypeTransaction type, qint64 fee) {
    const auto balance = heldBalance();
    // An unknown balance never counts as short. With 100 held, an amount of 95 and a fee of 10
    // come to 105, so the wallet is short; so it is if the amount alone exceeds the wallet's
    // maximum.
    const bool isWalletShort =
        balance && (*balance < amount + fee || amount > AmountLimits::of(std::nullopt, type).max);
    if (!isWalletShort || linked.isEmpty() || !linked.first().active) return std::nullopt;
    return linked.first();
}

BaseAPIResponse::ResponseLinkBank::CardData cardOf(const ListSof::BankData& bank) {
    return {.id = bank.id,
            .bankID = bank.bankId.value_or(""),
            .cardNumber = bank.cardNumber.value_or(""),
            .cardName = bank.cardName.value_or(""),
            .bankToken = bank.bankToken.value_or(""),
            .channelID = bank.channelId,
            .createdAt = bank.createdAt,
            .bankShortName = bank.bankShortName,
            .status = bank.status};
}
