#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Platform/Devices/Reachability.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Support/FlowTest.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Services/NotificationNames.h"

namespace {

using enum Route;

// Opens one thing after the other over the host, and leaves none of them open.
class EveryNameTest : public FlowTest {
protected:
    EveryNameTest() { signIn(); }

    // The class of what has opened.
    QString opened() {
        advance(0.01);
        const auto host = window->rootViewController();
        const auto name = host->presentedViewController() ? host->presentedViewController()->className() : QString();
        wait(0.5);
        host->dismiss(false);
        settle();
        return name;
    }

    QString opened(const auto& modal) {
        WireframeService::openModal(modal);
        return opened();
    }

    const std::shared_ptr<BaseViewController> opener = std::make_shared<BaseViewController>();
};

TEST_F(EveryNameTest, OpensARealScreen) {
    const Dictionary order{{"amount", 100'000}, {"orderId", QString("ORDER-1")}, {"bookingId", QString("BOOK42")}};
    for (size_t index = 0; index < rawValues(Route()).size(); ++index) {
        const auto route = Route(index);
        const bool hasScreen = !QList{CARD_MOBILE, SAFARI_SERVICE, WEBVIEW_SERVICE, IN_APP_WEBVIEW}.contains(route);
        ZPay::shared()->beginFlow();
        WireframeService::open(route, route == XQ_PAYMENT ? order : std::any(), opener);
        const auto screen = opened();
        EXPECT_EQ(screen, WireframeService::screenName(route));
        EXPECT_EQ(!screen.isEmpty(), hasScreen) << rawValues(route)[index];
    }

    const QString codes = "MY_QR QR_SCANNER TRANSFER_IBFT LINKBANK_SUCCESS LINKBANK_FAIL UNLINKBANK_SUCCESS "
                          "KYC_PROFILE_INFO Utilities ALL_ORTHER_SERVICE BILL PAYMENT_BILL MY_BILL TOPUP_DATA "
                          "TOPUP_MOBILE BILL_ELECTRIC BILLING_ENTER_CODE BILL_WATTER BILL_INTERNET BILL_TV "
                          "BILLING_PICK_PROVIDER BILL_LOAN INSURANCE BILL_POSTPAID_MOBI PAYMENT_SELECTOR BILL_DETAIL "
                          "BILL_CONFIRM";
    for (const auto& code : codes.split(' ')) {
        WireframeService::open(code, {}, opener);
        EXPECT_NE(opened(), "") << qPrintable(code);
    }

    using namespace ModalServiceType;
    EXPECT_EQ(opened(selectorBankCard{{}, opener}), "PaymentCardSelectorViewController");
    EXPECT_EQ(opened(commonPopup{}), "ModalViewController");
    EXPECT_EQ(opened(alertPopup{}), "AlertV2ViewController");
    EXPECT_EQ(opened(fullModal{}), "BaseModalViewController");
    EXPECT_EQ(opened(kycModal{}), "AlertNeedKycViewController");
    EXPECT_EQ(opened(photoFullScreen{}), "ImageFullScreenViewController");
    EXPECT_EQ(opened(confirmPopup{}), "ConfirmPopupViewController");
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

TEST_P(EveryScreenTest, WithoutANetworkItSaysSoOnce) {
    signIn();
    int asked = 0;
    Reachability::provider = [&] { return ++asked, false; };
    openRoute(GetParam());
    int alerts = 0;
    for (; topScreen() == "UIAlertController" && alerts < 3; ++alerts) tapAndSettle("Đóng");
    wait(2);
    EXPECT_EQ(alerts, asked > 0 ? 1 : 0) << asked;
    EXPECT_EQ(topScreen(), WireframeService::screenName(GetParam()));
    EXPECT_FALSE(isCovered());
}

TEST_P(EveryScreenTest, AnExpiredTokenEndsTheFlow) {
    ASSERT_NO_FATAL_FAILURE(reach());
    NotificationCenter::defaultCenter().post(NSNotificationName::tokenExpire);
    wait(4);
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, true, false"});
}

}
