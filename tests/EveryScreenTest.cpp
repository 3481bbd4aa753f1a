#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Support/FlowTest.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/NotificationNames.h"
#include "Supports/Router/WireframeService.h"

namespace {

using enum Route;

TEST(EveryRoute, LeadsToARealScreen) {
    const auto classes = ClassRegistry::names();
    for (size_t route = 0; route < rawValues(Route()).size(); ++route) {
        const auto screen = WireframeService::screenName(Route(route));
        EXPECT_TRUE(screen.isEmpty() || classes.contains(screen)) << qPrintable(screen);
    }
}

// Each screen that needs no data, opened from the home: whatever happens there, the user gets on and the host hears
// once.
class EveryScreenTest : public FlowTest, public testing::WithParamInterface<Route> {
protected:
    void reach() {
        start(RouteExport::HOME);
        ASSERT_EQ(topScreen(), "HomeWalletViewController");
        WireframeService::open(GetParam(), {}, shared(dynamic_cast<BaseViewController*>(getTopViewController())));
        settle();
        ASSERT_EQ(topScreen(), WireframeService::screenName(GetParam()));
    }
};

INSTANTIATE_TEST_SUITE_P(FromTheHome, EveryScreenTest,
                         testing::Values(START_KYC, CASHIN, CASHOUT, TRANSFER_MONEY, PAYMENT, TRANSFER_BANK,
                                         TRANSFER_WALLET, BENEFICIARY_DIRECTORY, IBFT_INFO_SERVICE, Utilities, MY_BILL,
                                         TOPUP_MOBILE, PAYMENT_SELECTOR, LINK_BANK, VIEW_DIRECT_BANK, ACCOUNT_MANAGER,
                                         ACCOUNT_INFORMATION, MANAGE_LINK_BANK, MANAGE_SERCURITY, MY_QR_CODE, SUPPORT,
                                         CREATE_SUPPORT_TICKET, HISTORY_SUPPORT_TICKET, CHANGE_PASSWORD,
                                         CHANGE_LANGUAGE, NOTIFICATION, TRANSACTION_HISTORY),
                         [](const auto& test) { return WireframeService::screenName(test.param).toStdString(); });

TEST_P(EveryScreenTest, BackLeadsHome) {
    ASSERT_NO_FATAL_FAILURE(reach());
    back();
    wait(1);
    EXPECT_EQ(topScreen(), "HomeWalletViewController");
    EXPECT_EQ(hostHeard, QStringList());
}

TEST_P(EveryScreenTest, APushOpensWhatItNamesOverTheHome) {
    ASSERT_NO_FATAL_FAILURE(reach());
    push(
        R"({"id": "1", "phone": "0901234567", "action": "SUPPORT_DETAILS", "extra_data": "{\"ticketID\": \"TK0001\"}"})");
    wait(1);
    ASSERT_EQ(topScreen(), "SupportTicketInfoViewController");
    back();
    EXPECT_EQ(topScreen(), "HomeWalletViewController");
    EXPECT_EQ(hostHeard, QStringList());
}

TEST_P(EveryScreenTest, AnExpiredTokenEndsTheFlow) {
    ASSERT_NO_FATAL_FAILURE(reach());
    NotificationCenter::defaultCenter().post(NSNotificationName::tokenExpire);
    wait(4);
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, true, false"});
}

}
