#pragma once

#include "Balances.h"
#include "Cores/Networking/API/Responses/ListSof.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Support/FlowTest.h"

// A user with five million in the wallet, an account at HDBank and a card of An Phú.
class SourcesTest : public FlowTest {
protected:
    SourcesTest() {
        BaseViewModel model;
        int answers = 0;
        model.getSupportBankList([&](auto, auto) { ++answers; });
        model.getSofByService("CASHIN", std::nullopt, [&](const std::any& answer) {
            sources = std::any_cast<QList<ListSof::BankData>>(answer);
            ++answers;
        });
        EXPECT_TRUE(waitUntil([&] { return answers == 2; }));
        setBalance(5'000'000);
    }

    static void setBalance(std::optional<qint64> balance) { balances().take(balance); }

    // Of an obstacle, of what isn't known yet, and of the note under the points.
    const QStringList givenColours{"#ff7a45", "#e1484d", "#a7a4ac"};
    QList<ListSof::BankData> sources;
};
