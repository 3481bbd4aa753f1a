/*
 * Checks when the held balance is reused, reloaded or dropped, by counting the BALANCE requests
 * that reach the back end. settle() lets outstanding answers arrive, so whatever a test does
 * between load() and settle() happens while the request is under way.
 */
#include "Balances.h"

#include "Support/FlowTest.h"

namespace {

class BalancesTest : public FlowTest {
protected:
    static qsizetype asked() { return backend().requests("BALANCE").size(); }
    void need() {
        balances().need([](const auto&...) {});
        settle();
    }
};

TEST_F(BalancesTest, OnlyAnOldOrUnknownOneIsLoaded) {
    need();
    need();
    EXPECT_EQ(asked(), 1);
    balances().expire();
    EXPECT_EQ(heldBalance(), 5'000'000) << "it can still be shown";
    need();
    EXPECT_EQ(asked(), 2);
    backend().refuse("BALANCE", "999");
    balances().load([](const auto&...) {});
    settle();
    EXPECT_FALSE(heldBalance());
    need();
    // Two requests from before, the refused one, and a new one because the refusal left no balance
    // to reuse.
    EXPECT_EQ(asked(), 4);
}

TEST_F(BalancesTest, WhatWasAskedBeforeAPaymentIsOldWhenItComes) {
    balances().take(1);
    balances().load([](const auto&...) {});
    // Expiring during the request marks its answer as old: it is held, but need() asks again.
    balances().expire();
    settle();
    EXPECT_EQ(heldBalance(), 5'000'000);
    need();
    EXPECT_EQ(asked(), 2);

    balances().load([](const auto&...) {});
    balances().expire();
    balances().takeLast("70000"); // what the payment has left
    settle();
    // The payment's own figure wins over the 5'000'000 that arrives after it.
    EXPECT_EQ(heldBalance(), 70'000);
}

TEST_F(BalancesTest, ALateAnswerReachesTheFlowThatAsked) {
    balances().load([](const auto&...) {});
    ZPay::shared()->beginFlow();
    settle();
    EXPECT_EQ(asked(), 1);
    EXPECT_FALSE(heldBalance());
}

}
