/*
 * Opens the home for a chosen tenant and user, and gives the tests short ways to tap, scroll,
 * refresh and push. The routes' screens, but for four that stay real, are replaced by Page, so a
 * test can tell by name where a tap led and let that page report back through report. What the
 * host is told gathers in hostHeard, which startHome empties. Backend answers set before startHome
 * still hold after it.
 */
#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/UIKit/UIRefreshControl.h"
#include "Platform/UIKit/UIScrollView.h"
#include "Support/FlowTest.h"
#include "Support/StandIns.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"

// The home as the host opens it. Every screen that it leads to is a plain page under that screen's name.
class HomeTest : public FlowTest {
protected:
    struct Page : BaseViewController {
        QString name;
    };

    static constexpr auto home = "HomeWalletViewController";
    static constexpr auto prompt = "AlertNeedKycViewController";
    static constexpr auto needsBank = "Ví chưa liên kết với nguồn tiền";
    // Whole lists, not single lines: comparing hostHeard with one of them also fails if the host
    // is answered twice.
    const QStringList left{"false, 2, false, false, false, false"}, invalid{"true, 2, false, false, false, false"},
        expired{"false, 2, false, false, true, false"};

    // Ends the flow before, if there is one.
    void startHome(const QString& tenant, User user = User::Verified, const Dictionary& order = {}) {
        if (auto* screen = dynamic_cast<BaseViewController*>(getTopViewController())) screen->exitSDK();
        settle();
        if (!topScreen().isEmpty()) window->rootViewController()->dismiss(false);
        // Emptied after the old flow has ended, so that its farewell to the host is not counted
        // for the new one.
        hostHeard.clear();
        this->tenant = tenant;
        backend().setUser(user);
        start(RouteExport::HOME, order);
        settle();
    }

    static Page* page() { return dynamic_cast<Page*>(getTopViewController()); }
    QString top() const { return page() ? page()->name : topScreen(); }
    static QString screen(Route route) { return WireframeService::screenName(route); }
    static qsizetype sent(const char* operation) { return backend().requests(operation).size(); }

    // The top page closes with that.
    void report(const Dictionary& data) {
        // Held here and copied into the closure, so the page is still there to report once it has
        // been dismissed. A failed ASSERT leaves this helper, not the calling test.
        const auto closing = shared(page());
        ASSERT_TRUE(closing) << qPrintable(top());
        closing->dismissViewController(false, [=] { closing->sendToDelegate(data); });
        settle();
    }
    UIScrollView& scroller() const { return dynamic_cast<UIScrollView&>(*outlet("scrollViewPage")); }
    void scrollToAndTap(const QString& text) {
        const auto* view = withText(text);
        ASSERT_TRUE(view) << qPrintable(text);
        const double end = std::max(0.0, scroller().contentSize().height() - scroller().frame().height());
        // Aims to put the view 200 below the top, within the scrollable range. With 1400 of
        // content in a frame of 800 the end is 600: a view at 500 gives 300, one at 150 gives 0
        // and one at 900 gives 600. The end is kept from going below 0 because clamp needs its
        // bounds in order.
        scroller().setContentOffset({0, std::clamp(view->convert(QPointF(), &scroller()).y() - 200, 0.0, end)});
        tapAndSettle(text);
    }
    void pullToRefresh() {
        scroller().refreshControl()->pulled();
        settle();
    }
    void tapEye() {
        tap(outlet("eyeView"));
        settle();
    }
    void tapRoundButton() {
        const QPointF aboveTheBar(window->frame().width() / 2, window->frame().height() - 65);
        window->touchBegan(aboveTheBar);
        window->touchEnded(aboveTheBar);
        settle();
    }

    static QString message(const QString& action, QString extra = {}, const QString& phone = "+84901234567") {
        // The extra data is JSON inside a JSON string, so its quotes are escaped: {"traceId":"1"}
        // goes in as {\"traceId\":\"1\"}. One arg call fills all three places at once, so a %1
        // within a value is left alone.
        return QString(R"({"id":"7","icon":"i","body":"b","title":"t","subTitle":"s","time":"1","category":"c",)"
                       R"("isStorage":"true","phone":"%1","action":"%2","extra_data":"%3"})")
            .arg(phone, action, extra.replace('"', "\\\""));
    }

private:
    static QStringList otherScreens() {
        QStringList names;
        // Counting up from 0 works as long as the values of Route have no gaps.
        for (size_t i = 0; i < rawValues(Route()).size(); ++i) names += screen(Route(i));
        for (const auto own : {Route::SPLASH_SCREEN, Route::WALLET_HOME, Route::WELCOME_ZP, Route::ZP_HOME})
            names.removeAll(screen(own));
        return names;
    }

    const StandIns<Page> pages{otherScreens()};
};
