/*
 * Tests the checkout that runs as a web page and passes its result to the host as a JSON string.
 * serve() puts small pages on the test backend, checkOut() opens the flow, and answers() collects
 * what the host hears. The pages talk back through named message handlers, and the tests check
 * which of these messages count. The web engine does not follow the test clock, so conditions are
 * polled with comesTo() instead of a fixed wait.
 */
#include "Features/Ticket/ZPUPCPaymentViewController.h"
#include "Support/WebPagePicture.h"

#include "Support/LooksTest.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Texts/String+Texts.h"

namespace {

const QString checkoutPath = "/checkout/aeltro/demo-mobile";

class WebCheckoutTest : public FlowTest {
protected:
    // Each page gets a post() helper in front of its own markup, so its scripts can reach a
    // message handler by name.
    void serve(const QString& path, const QString& html) {
        const QString post =
            "<script>const post = (name, body) => webkit.messageHandlers[name].postMessage(body)</script>";
        backend().answer(path, {.body = (post + html).toUtf8(), .type = "text/html; charset=utf-8"});
    }

    void checkOut(const ZPay::Texts& host = {{"url", "https://shop.example/pay"}}) {
        ZPay::shared().goZPUPCPayment(host, [this](const QString& answer) { hostHeard += answer; });
        settle();
    }

    // The web engine keeps its own time.
    bool comesTo(const std::function<bool()>& condition) {
        // Each check also moves the test clock a little, so timers of the app go on while the page
        // loads. The second waitUntil() doubles the patience for a slow engine.
        const auto holds = [&] {
            advance(0.01);
            return condition();
        };
        return waitUntil(holds) || waitUntil(holds);
    }

    QStringList answers() {
        comesTo([this] { return !hostHeard.isEmpty(); });
        // Waits on after the first answer, so that a wrongly sent second one would be in the list
        // too.
        wait(2);
        return std::exchange(hostHeard, {});
    }
};

using CheckoutLooks = LooksTest<WebCheckoutTest>;

}

IN_BOTH_LANGUAGES(CheckoutLooks);

TEST_F(WebCheckoutTest, ThePageGetsTheHostsTextsAsTheyAreAndEndsTheFlowOnce) {
    serve(checkoutPath, R"(<script>function onPayment(...given) {
        post('onPaymentSuccess', given); post('onClose', 'again') }</script>)");
    // The texts hold quotes, a backslash, a line break and %1 and %2, which would break a script
    // put together carelessly or be taken for placeholders. The url arrives percent-encoded, with
    // % as %25, and the option unchanged. The page also posts onClose, which must not give a
    // second answer.
    checkOut({{"url", "a b\"?c=%1&d='"}, {"option", "\");\\\n%2"}});
    EXPECT_EQ(answers(), QStringList{R"({"Data":["a%20b%22?c=%251&d='","\");\\\n%2",false],"isFlowComplete":true})"});
    EXPECT_EQ(topScreen(), "");
}

TEST_F(WebCheckoutTest, TheStandInsPageHasItsButtons) {
    checkOut();
    const auto page = std::dynamic_pointer_cast<WKWebView>(outlet("webViewContainer")->subviews().front());
    comesTo([&] {
        // Repeated until the host hears something, because the page may still be loading; the
        // typeof test keeps the script from failing before order exists.
        page->evaluateJavaScript("if (typeof order == 'object') document.getElementById('pay').click()");
        return !hostHeard.isEmpty();
    });
    EXPECT_TRUE(answers().join("").contains(R"("status":"SUCCESS")"));
}

TEST_F(WebCheckoutTest, FramesAndOtherOriginsGetNothingAndEndNothing) {
    Backend elsewhere;
    ServerTrust::anchors += elsewhere.certificates().root();
    const auto home = backend().url();
    // The frame posts onClose and then moves the whole page to the second server. That page posts
    // too, and after 300 ms returns with what it got in the hash. Neither message may end the
    // flow, so the one answer comes from /back, and #nothing shows that onPayment was not called
    // on the foreign page.
    serve(checkoutPath, "<script>function onPayment() {}</script><iframe src='/frame'></iframe>");
    serve("/frame", "<script>post('onClose', 'frame'); top.location = '" + elsewhere.url() + "/away'</script>");
    const auto away = QString(R"(<script>let got = 'nothing'; function onPayment(url) { got = 'url' }
        webkit.messageHandlers.onClose.postMessage('away');
        onload = () => setTimeout(() => location = '%1/back#' + got, 300)</script>)");
    elsewhere.answer("/away", {.body = away.arg(home).toUtf8(), .type = "text/html"});
    serve("/back", "<script>post('onClose', location.hash)</script>");
    checkOut();
    EXPECT_EQ(answers(), QStringList{R"({"Data":"#nothing","isFlowComplete":true})"});
}

TEST_F(WebCheckoutTest, AnEmptyAddressOrAPageThatDoesNotLoadEndsIncomplete) {
    const auto general = String::da_co_loi_xay_ra_vui_long_thu_lai_sau();
    // The url is empty in all three rounds. Just the page that loads gets as far as the notice
    // about it; a 503 or a cut connection shows the general one.
    const std::tuple<Backend::Answer, QString, QString> cases[]{
        {{.body = "<p>page", .type = "text/html"}, "(URL)", "Hoàn thành"},
        {{.body = "<p>down", .status = 503, .type = "text/html"}, general, "Đóng"},
        {{.isCut = true}, general, "Đóng"},
    };
    for (const auto& [page, notice, button] : cases) {
        backend().answer(checkoutPath, page);
        checkOut({{"url", ""}});
        ASSERT_TRUE(comesTo([&] { return shows(notice); })) << texts().join(" | ").toStdString();
        settle();
        tapAndSettle(button);
        EXPECT_EQ(answers(), QStringList{R"({"Data":"","isFlowComplete":false})"});
        EXPECT_EQ(topScreen(), "");
    }
}

TEST_F(WebCheckoutTest, WithoutAUsableSettingTheUserIsNotKept) {
    // Neither an empty base nor one with spaces in the host name gives a usable address. The user
    // still gets a notice to close, and the host an incomplete answer.
    for (const char* site : {"", "https://no such host"}) {
        Settings::shared().checkoutDemoBase = site;
        checkOut();
        ASSERT_TRUE(comesTo([&] { return shows(String::da_co_loi_xay_ra_vui_long_thu_lai_sau()); })) << site;
        settle();
        tapAndSettle("Đóng");
        EXPECT_EQ(answers(), QStringList{R"({"Data":"","isFlowComplete":false})"});
    }
}

TEST_P(CheckoutLooks, ThePageFillsTheScreen) {
    drawWebPage(*this, QString("ticket-checkout-") + rawValue(language), "#EE3124", [this] {
        checkOut({{"url", "https://shop.example/pay?order=7"}, {"option", "DOMESTIC"}}); // its button turns red then
    });
}
