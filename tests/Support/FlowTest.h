#pragma once

#include "Support/ScreenTest.h"
#include "Supports/Router/Route.h"
#include "Supports/Router/RouteExport.h"
#include "Supports/Router/ScreenInput.h"

// The kit as a host and its user meet it: a whole flow from `start` to what the host hears, or one screen by its route.
//
//     TEST_F(TopupTest, BackAnswersTheHost) {
//         start(RouteExport::ZP_TOPUP, {{"amount", 100000}});
//         back();
//         EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, false, false"});
//     }
class FlowTest : public KitScreenTest {
protected:
    using Dictionary = ZPay::Dictionary;

    FlowTest();
    ~FlowTest() override;

    // Calls the flow's entry point with the session and `order`, and settles; `call` doesn't.
    void start(RouteExport flow, const Dictionary& order = {}, const std::optional<BaseBankObjectValue>& source = {});
    void call(RouteExport flow, const Dictionary& order = {}, const std::optional<BaseBankObjectValue>& source = {});
    // Loads what the start-up screen loads, and opens nothing.
    void signIn(RouteExport flow = RouteExport::HOME);
    // Signs in unless that was done, opens the screen for an opener that notes `reports`, and settles.
    void openRoute(Route route, std::any data = {});

    // Until no request is out and the screens stand still. That moves the clock by about half a second.
    void settle();
    void wait(double seconds); // with all that is asked and answered meanwhile
    void tapAndSettle(const QString& text);
    void back(); // as the top screen's back arrow does
    void push(const QString& payload);
    void setOnline(bool isOnline);

    QString topScreen() const; // its class; empty when the kit shows nothing
    Dictionary session() const;

    QString phone = "0901234567";
    QString tenant = "ZUVELAPAY";
    Language language = Language::vi;
    // Each answer: isInValidData, transactionStatus, isBackFromHomePage, isFlowComplete, isTokenExpired and, where the
    // entry point has it, isEndFlowForNoti.
    QStringList hostHeard;
    QList<Dictionary> reports;

private:
    std::shared_ptr<ViewControllerStateProtocol> opener;
};
