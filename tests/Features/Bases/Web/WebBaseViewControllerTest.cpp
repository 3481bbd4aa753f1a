/*
 * Checks which addresses the web screen loads and how an invalid session ends the flow. The first
 * test puts the list into APP_CONFIG before the screen opens; the second listens through
 * callBackEndFlow for what the host is told.
 */
#include "Features/Bases/Web/WebBaseViewController.h"

#include "Support/ScreenTest.h"

class WebBaseViewControllerTest : public SessionTest, public Phone {
protected:
    const std::shared_ptr<WebBaseViewController> screen = std::make_shared<WebBaseViewController>();
};

TEST_F(WebBaseViewControllerTest, OpensOnlyAddressesOnTheList) {
    ResponseAppConfig config;
    config.whiteListAccess = QStringList("https://host.example");
    ZPay::shared()->APP_CONFIG = config;
    open(screen);
    // The address begins with the listed one but belongs to another host, so comparing beginnings
    // would not be enough.
    screen->loadRequest("https://host.example.other");
    EXPECT_EQ(screen->url, "");
    tap(outlet("closeBox"));
    advance(1);
    EXPECT_FALSE(screen->presentingViewController());
}

TEST_F(WebBaseViewControllerTest, AnInvalidSessionEndsTheFlow) {
    QStringList answers;
    auto& kit = *ZPay::shared().operator->();
    kit.flow->exportRouter = RouteExport::XQ_PAYMENT;
    kit.flow->callBackEndFlow = [&](const HostFlow& flow, const std::any& answer) {
        answers += std::any_cast<QString>(answer);
        EXPECT_TRUE(flow.isInValidData);
        kit.flow->exportRouter = RouteExport::HOME; // the host opens the next flow
    };
    open(screen);
    screen->onModalClose(); // of another sheet
    advance(1);
    EXPECT_TRUE(screen->presentingViewController());

    screen->showModalTokenInvalid("Phiên đã hết hạn", {});
    advance(1);
    EXPECT_TRUE(shows("Phiên đã hết hạn"));
    advance(8); // its countdown
    EXPECT_FALSE(screen->presentingViewController());
    EXPECT_EQ(answers, QStringList(""));
    // The route that the host set during the callback survives the end of the old flow.
    EXPECT_EQ(kit.flow->exportRouter, RouteExport::HOME);
}
