/*
 * Shows two PARTNER notices in both languages: for a payment started without order data, which
 * closes by itself within eight seconds, and for an expired token.
 */
#include "Support/LooksTest.h"

namespace {

using StartUpLooks = LooksTest<>;
IN_BOTH_LANGUAGES(StartUpLooks);

TEST_P(StartUpLooks, Notices) {
    tenant = "PARTNER";
    start(RouteExport::XQ_PAYMENT);
    look("start-up-invalid-data");
    wait(8);
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(hostHeard, QStringList{"true, 2, false, false, false"});

    backend().expire("token");
    start(RouteExport::HOME);
    look("start-up-session-expired");
}

}
