/*
 * Checks what the service information page makes of its configuration. The tests put a page
 * description into the template held by ZPay::shared(), open the route and read back either the
 * texts on the screen or the address that the web view ends at. The template has to be set before
 * the route opens. Further tests cover a lost network, a refusal by the server and the look in
 * both languages.
 */
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/Web/WKWebView.h"
#include "Support/LooksTest.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"

namespace {

class ServiceInfoViewControllerTest : public FlowTest {
protected:
    void openWith(const std::optional<QString>& pageInfo) {
        // Without page information the template is an empty object, so page_info is absent rather
        // than null. Anything else is pasted in as it stands and must be valid JSON.
        const auto page = pageInfo ? R"({"ibft": {"page_info": )" + *pageInfo + "}}" : QString("{}");
        ZPay::shared()->APP_CONFIG_TEMPLATE =
            JSON::decode<BaseAPIResponse::ResponseAppConfigTemplate>(R"({"template": )" + page + "}");
        openRoute(Route::SERVICE_INFO);
    }
    // The engine's first start on a busy machine takes longer than one wait.
    bool showsPage(const QString& path) const {
        const auto pages = outlet("urlView")->subviews();
        if (pages.size() != 1) return false;
        const auto isThere = [&] {
            return dynamic_cast<WKWebView&>(*pages[0]).url().absoluteString() == backend().url() + path;
        };
        for (int wait = 0; wait < 6; ++wait)
            if (waitUntil(isThere)) return true;
        return false;
    }
};

TEST_F(ServiceInfoViewControllerTest, TheTemplateDecidesWhatIsShown) {
    // With no page_info there is a default title, but page_info without a title shows none. The
    // third case has text for "en" alone, so it counts as not found while the bank button still
    // appears. The type is compared by case: "HTML" leaves only the title.
    const std::pair<std::optional<QString>, QString> cases[] = {
        {std::nullopt, "Thông tin dịch vụ|Không tìm thấy dữ liệu"},
        {R"({"title": {"vi": "T"}, "content": {"type": "html", "vi": "<b>a</b>"}})", "T|a"},
        {R"({"content": {"type": "html", "en": "a"}, "getBankSupport": true})",
         "Không tìm thấy dữ liệu|Ngân hàng hỗ trợ"},
        {R"({"title": {"vi": "T"}, "content": {"type": "HTML", "vi": "a"}, "getBankSupport": true})", "T"},
    };
    for (const auto& [pageInfo, shown] : cases) {
        openWith(pageInfo);
        EXPECT_EQ(texts().join('|'), shown);
        back();
    }
}

TEST_F(ServiceInfoViewControllerTest, OnlyAnAddressOfTheWhiteListIsLoaded) {
    openWith(R"({"content": {"type": "url", "vi": "https://elsewhere.example/"}})");
    EXPECT_TRUE(outlet("urlView")->subviews().empty());
    back();

    // The list binds only the first address: from there the page may lead anywhere.
    Settings::shared().homePage = backend().url() + "/site/";
    Settings::shared().urlWhiteList = {Settings::shared().homePage};
    ZPay::shared()->APP_CONFIG = std::nullopt;
    backend().answer("/site/", {.body = "<p>Trang chủ</p>", .type = "text/html"});
    backend().answer("/site/fees", {.body = "<script>location = '/bank/terms'</script>", .type = "text/html"});
    // The Vietnamese address lies under /site/, so it loads, and its script moves on to
    // /bank/terms. The English one has no counterpart in the language shown, so the home page,
    // /site/, comes instead.
    for (const auto& [language, path] : {std::pair{"vi", "/bank/terms"}, {"en", "/site/"}}) {
        openWith(QString(R"({"content": {"type": "url", "%1": "%2/site/fees"}, "getBankSupport": true})")
                     .arg(language, backend().url()));
        EXPECT_TRUE(showsPage(path)) << language;
        EXPECT_EQ(outlet("urlView")->subviews()[0]->frame().size(), QSizeF(375, 812 - 56));
        // The same flag brings the button under an html text, but a page of type url takes the
        // room for itself.
        EXPECT_FALSE(shows("Ngân hàng hỗ trợ"));
        back();
    }
}

// It asks while it loads, before it hears the kit's events itself.
TEST_F(ServiceInfoViewControllerTest, WithoutANetworkItSaysSoOnce) {
    start(RouteExport::HOME);
    setOnline(false);
    WireframeService::open(Route::SERVICE_INFO, {}, shared(dynamic_cast<BaseViewController*>(getTopViewController())));
    settle();
    // One tap has to be enough: a second alert would still lie on top in the next check.
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "ServiceInfoViewController");
    EXPECT_TRUE(shows("Không tìm thấy dữ liệu"));
}

TEST_F(ServiceInfoViewControllerTest, TheServersMessageIsNoMarkup) {
    backend().refuse("APP_CONFIG_TEMPLATE", "unheard-of", "<b>a & b</b>");
    openRoute(Route::SERVICE_INFO);
    // The tags must appear as characters. Read as markup, the label would show only "a & b".
    EXPECT_TRUE(shows("<b>a & b</b>")) << qPrintable(texts().join('|'));
}

using ServiceInfoLooks = LooksTest<>;
IN_BOTH_LANGUAGES(ServiceInfoLooks);

TEST_P(ServiceInfoLooks, TextAndBanks) {
    signIn();
    ZPay::shared()->IBFT_BANKS = ZPay::shared()->supportBanks();
    openRoute(Route::SERVICE_INFO);
    look("history-service-page");
}

}
