/*
 * Describes the top-up to the shared payment tests: its texts, the requests of each source and the
 * way to the sheet where the source is chosen. The top-up tests build on it.
 */
#pragma once

#include "Support/PayingTest.h"
#include "Supports/Texts/String+Texts.h"

// The host's top-up. The road of a payment is tried on it as well.
class TopupTest : public PayingTest {
public:
    static PayingScreen screen() {
        return {.button = "Nạp tiền",
                .title = "Nạp tiền vào ví",
                .requests = {{DirectBank, {"ZPAY_TOPUP", "BiometricTopup", "ZPAY_TOPUP_VERIFY_OTP"}},
                             {Card, {"ZPAY_TOPUP_NAPAS", "BiometricTopupNapas"}}},
                .order = Payment::Order::FaceIdFirst,
                .tellsHost = true};
    }

protected:
    // The first press opens the sheet, which starts with the direct bank; pressing again pays.
    void reach(qint64 amount, Source source) override {
        start(RouteExport::ZP_TOPUP, {{"amount", amount}});
        pressTopup();
        if (source == Card) choose(source);
    }
    void pressTopup() { tapAndSettle(String::nap_tien()); }
};
