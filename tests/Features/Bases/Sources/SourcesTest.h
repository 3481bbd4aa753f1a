#pragma once

#include "Cores/Networking/API/Responses/ListSof.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Support/FlowTest.h"

// A user with five million in the wallet, an account at HDBank and a card of An Phú.
class SourcesTest : public FlowTest {
protected:
    explicit SourcesTest(const QSizeF& size = {375, 812}) {
        window->setFrame({{}, size});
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

    static void setBalance(std::optional<qint64> balance) {
        auto& held = ZPay::shared()->BALANCE;
        held.reset();
        if (balance) held = ResponseAccountBalance{*balance};
    }

    // Without those of contrast: some colours of the sources are given.
    QString complaintsOfLayout() const {
        auto complaints = this->complaints();
        complaints.removeIf([](const QString& complaint) { return complaint.contains("weak contrast"); });
        return complaints.join('\n');
    }

    QList<ListSof::BankData> sources;
};
