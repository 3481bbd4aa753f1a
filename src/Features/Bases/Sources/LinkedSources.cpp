#include "Features/Bases/Sources/LinkedSources.h"

#include "Features/Bases/Sources/AmountLimits.h"

static bool isWallet(const ListSof::BankData& source) {
    const QStringList wallets{"WALLET", "SUB_WALLET"};
    return source.channelId == "ZUVELAPAY" || wallets.contains(source.cardType) || wallets.contains(source.id);
}

QList<ListSof::BankData> linkedSources(const QList<ListSof::BankData>& sources, qint64 amount, TypeTransaction type) {
    struct Ranked {
        std::tuple<bool, bool, bool, bool, double> rank;
        const ListSof::BankData* source;
    };
    std::vector<Ranked> ranked;
    for (const auto& source : sources) {
        if (isWallet(source)) continue;
        const auto limits = AmountLimits::of(source, type);
        ranked.push_back(
            {{source.active, limits.min <= amount, amount <= limits.max, source.isDirectBank(), source.linkTime()},
             &source});
    }
    std::stable_sort(ranked.begin(), ranked.end(), [](auto& one, auto& other) { return one.rank > other.rank; });
    QList<ListSof::BankData> sorted;
    for (const auto& [rank, source] : ranked) sorted.append(*source);
    return sorted;
}
