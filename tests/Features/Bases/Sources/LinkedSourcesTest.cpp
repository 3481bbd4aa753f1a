/*
 * Checks which sources linkedSources keeps and in what order it puts them for an amount. The bank
 * limits come from the shared ZPay state, so they are set before the cases run. A case then joins
 * the resulting ids into one string, which shows a wrong order, a missing source and a surplus one
 * alike.
 */
#include "Features/Bases/Sources/LinkedSources.h"

#include "Support/SessionTest.h"

using LinkedSourcesTest = SessionTest;

TEST_F(LinkedSourcesTest, TheFirstIsTheBestToPayWith) {
    const auto bank = [](const QString& id, qint64 min, qint64 max) {
        return ResponseSupportBankList::BankData{.bankID = id, .cashinMax = max, .cashinMin = min};
    };
    // "large" starts at 50 and "small" ends at 50, while "any" fits the amounts used below.
    ZPay::shared()->SUPPORT_BANK = {3, 1, {bank("any", 0, 1000), bank("large", 50, 1000), bank("small", 0, 50)}};

    const auto source = [](const QString& id, const QString& bankId = "any") {
        return ListSof::BankData{.id = id, .bankId = bankId, .channelId = "HDB", .active = true};
    };
    const auto inactive = [&](const QString& id) {
        auto bank = source(id);
        bank.active = false;
        return bank;
    };
    const auto from = [&](const QString& id, const std::optional<QString>& channel, const QString& createdAt = {}) {
        auto bank = source(id);
        bank.channelId = channel;
        bank.createdAt = createdAt;
        return bank;
    };
    auto subWallet = source("x");
    subWallet.cardType = "SUB_WALLET";

    // Wallets are dropped, whether the id, the card type or the channel gives them away; a source
    // without a channel stays. Usable sources come first, then those outside their limits, then
    // inactive ones. Limits are inclusive: 50 suits both "large" and "small", 49 and 51 do not.
    // Among usable ones NAPAS comes last even with the newest date, a later date goes before an
    // earlier or unreadable one, and equals keep their order.
    const struct {
        qint64 amount;
        QList<ListSof::BankData> sources;
        const char* order;
    } cases[]{
        {10, {source("WALLET"), source("SUB_WALLET"), subWallet, from("x", "ZUVELAPAY"), from("a", {})}, "a"},
        {10, {inactive("b"), source("a")}, "a b"},
        {49, {source("b", "large"), source("a")}, "a b"},
        {50, {source("a", "large"), source("b")}, "a b"},
        {51, {source("b", "small"), source("a")}, "a b"},
        {50, {source("a", "small"), source("b")}, "a b"},
        {49, {inactive("c"), source("b", "large"), from("a", "NAPAS")}, "a b c"},
        {10,
         {from("c", "NAPAS", "01-01-2024 10:00:00"), from("b", "HDB", "?"), from("a", {}, "01-01-2023 10:00:00")},
         "a b c"},
        {10, {from("b", "HDB", "01-02-2023 10:00:00"), from("a", "HDB", "02-01-2024 10:00:00")}, "a b"},
        {10, {source("a"), source("b"), source("c")}, "a b c"},
    };
    for (size_t i = 0; i < std::size(cases); ++i) {
        QStringList order;
        for (const auto& source : linkedSources(cases[i].sources, cases[i].amount, TypeTransaction::PAYMENT))
            order += source.id;
        EXPECT_EQ(order.join(' '), cases[i].order) << "case " << i;
    }
}
