#include "Support/LooksTest.h"
#include "Supports/Configuration/Settings.h"

namespace {

class ServiceInfoViewControllerTest : public FlowTest {
protected:
    void openWith(const std::optional<QString>& pageInfo) {
        const auto page = pageInfo ? R"({"ibft": {"page_info": )" + *pageInfo + "}}" : QString("{}");
        ZPay::shared()->APP_CONFIG_TEMPLATE =
            JSON::decode<BaseAPIResponse::ResponseAppConfigTemplate>(R"({"template": )" + page + "}");
        openRoute(Route::SERVICE_INFO);
    }
};

TEST_F(ServiceInfoViewControllerTest, TheTemplateDecidesWhatIsShown) {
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

    Settings::shared().homePage = backend().url() + "/";
    Settings::shared().urlWhiteList = {backend().url() + "/"};
    ZPay::shared()->APP_CONFIG = std::nullopt;
    openWith(R"({"content": {"type": "url"}})");
    EXPECT_EQ(outlet("urlView")->subviews().size(), 1);
}

TEST_F(ServiceInfoViewControllerTest, TheServersMessageIsNoMarkup) {
    backend().refuse("APP_CONFIG_TEMPLATE", "unheard-of", "<b>a & b</b>");
    openRoute(Route::SERVICE_INFO);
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
