#include "Cores/Networking/API/Responses/ResponseAppConfig.h"

#include "ZuvelaPay.h"

#include <gtest/gtest.h>

namespace {

using Config = ResponseAppConfig;

std::optional<Config> config(const QByteArray& members) {
    return JSON::decode<Config>("{" + members + (members.isEmpty() ? "" : ",") + R"("features":{}})");
}

class AppConfig : public testing::Test {
protected:
    ~AppConfig() override {
        ZPay::shared()->language = Language::vi;
        ZPay::shared()->TENANT_ID.reset();
        ZPay::shared()->APP_CONFIG = std::nullopt;
    }
};

}

TEST_F(AppConfig, OneBadMemberFailsTheWhole) {
    const struct {
        const char* members;
        bool reads;
    } cases[] = {
        {R"("unknown":1)", true},
        {R"("hashPassword":false)", true},
        {R"("hashPassword":"true")", false},
        {R"("service":[{"name":"a","service":"b","icon":""}])", true},
        {R"("service":[{"name":"a","service":"b","icon":null}])", false},
        {R"("mainScreen":[{"order":"1","name":"a","nameEn":"b","service":"c","status":"d"}])", false},
        {R"("detailScreen":[{}])", true},
        {R"("ticketSupportScreen":[{"id":"a","topic":"b","issues":[]}])", true},
        {R"("ticketSupportScreen":[{"id":"a","topic":"b"}])", false},
        {R"("reportFilter":[{"order":1,"title":"a","titleEn":"b","serviceCode":"c"}])", false},
        {R"("limitConfig":{"CASHIN":{"min":9,"max":1},"cashOut":1})", true},
        {R"("limitConfig":{"CASHOUT":{"min":"1","max":2}})", false},
        {R"("bankAccountInline":{"UNIQUE":null,"FORMAT":{"OTHER":1}})", true},
        {R"("bankAccountInline":{"FORMAT":{"HDB":{"vn":1}}})", false},
        {R"("image":null)", true},
        {R"("image":{"topBanner":[],"centerBanner":[]})", false},
        {R"("image":{"topBanner":[],"centerBanner":[],"tenants":[]})", false},
        {R"("image":{"topBanner":[],"centerBanner":[],"tenants":{"A":"red"}})", false},
        {R"("image":{"topBanner":[],"centerBanner":[],"tenants":{"A":{"textColor":5}}})", true},
    };
    for (const auto& test : cases)
        EXPECT_EQ(config(test.members).has_value(), test.reads) << test.members;

    EXPECT_FALSE(JSON::decode<Config>(QByteArray(R"({"hashPassword":false})")));
    EXPECT_FALSE(JSON::decode<Config>(QByteArray(R"({"features":{"DEFAULT":{"IBFT":"ACTIVE"}}})")));
}

TEST_F(AppConfig, WritesOnlyWhatItRead) {
    for (
        const QByteArray text : {
            R"({"features":{}})",
            R"({"service":[{"service":"a","name":"b","icon":"c"}],"urlWhiteList":[],"features":{},"hashPassword":false})",
        })
        EXPECT_EQ(JSON::encode(*JSON::decode<Config>(text)), text);
}

TEST_F(AppConfig, AllowListIsTheDefaultOnlyWhenThereIsNone) {
    EXPECT_EQ(Config::defaultWhiteList().size(), 4);
    for (const char* members : {"", R"("urlWhiteList":null)", R"("urlWhiteList":[])", R"("whiteListAccess":["x"])"})
        EXPECT_EQ(config(members)->urlWhiteList(), Config::defaultWhiteList()) << members;
    EXPECT_EQ(config(R"("urlWhiteList":["x"])")->urlWhiteList(), QList<QString>{"x"});
}

TEST_F(AppConfig, AllowedUrlsStartWithAnEntryAndStayOnItsHost) {
    const struct {
        const char* entry;
        const char* url;
        bool isAllowed;
    } cases[] = {
        {"https://host.vn", "https://host.vn", true},
        {"https://host.vn", "https://host.vn/a", true},
        {"https://host.vn", "https://host.vn?a", true},
        {"https://host.vn", "https://host.vn.evil.tld/", false},
        {"https://host.vn", "https://host.vn@evil.tld/", false},
        {"https://host.vn", "https://host.vn:a@evil.tld/", false},
        {"https://host.vn/", "https://host.vn/a", true},
        {"https://host.vn/", "https://host.vn", false},
        {"https://host.vn/", "HTTPS://host.vn/", false},
        {"https://host.vn/pay", "https://host.vn/payment", true},
        {"", "http://other/", true},
    };
    for (const auto& test : cases) {
        ZPay::shared()->APP_CONFIG = config(R"("urlWhiteList":["https://first/",")" + QByteArray(test.entry) + "\"]");
        EXPECT_EQ(Config::isAllowedUrl(test.url), test.isAllowed) << test.entry << " " << test.url;
    }
    ZPay::shared()->APP_CONFIG = std::nullopt;
    EXPECT_TRUE(Config::isAllowedUrl(Config::defaultWhiteList()[0] + "terms"));
    EXPECT_FALSE(Config::isAllowedUrl("https://host.vn/"));
}

TEST_F(AppConfig, TilesJoinEntriesWithTheCatalogue) {
    const auto held = config(R"(
        "service":[{"name":"","service":"BILL","icon":"1"},{"name":"","service":"BILL","icon":"2"},
                   {"name":"","service":"QR","icon":"3"},{"name":"","service":"PLAIN","icon":""}],
        "mainScreen":[{"order":"2","name":"Mã","nameEn":"","service":"QR","status":"INACTIVE","type":""},
                      {"order":"1","name":"Điện","nameEn":"Power","service":"BILL","status":"ACTIVE","type":""},
                      {"order":"0","name":"","nameEn":"Code","service":"QR","status":"ACTIVE","type":""},
                      {"order":"0","name":"a","nameEn":"a","service":"PLAIN","status":"ACTIVE","type":""},
                      {"order":"0","name":"a","nameEn":"a","service":"bill","status":"ACTIVE","type":""}])");
    ASSERT_TRUE(held);
    EXPECT_EQ(held->utilities(),
              (QList<Config::Utility>{
                  {"Mã", "QR", "3", "INACTIVE"}, {"Điện", "BILL", "1", "ACTIVE"}, {"Điện", "BILL", "2", "ACTIVE"}}));
    ZPay::shared()->language = Language::en;
    EXPECT_EQ(held->utilities(),
              (QList<Config::Utility>{
                  {"", "QR", "3", "INACTIVE"}, {"Power", "BILL", "1", "ACTIVE"}, {"Power", "BILL", "2", "ACTIVE"}}));
    EXPECT_TRUE(config("")->utilities().isEmpty());
}

TEST_F(AppConfig, TextsNeverFallBackToTheOtherLanguage) {
    const Config::DetailScreen screen{.name = "a"};
    const Config::BankMessage message{.en = "b"};
    const Config::TopBanner banner{"c", "", ""};
    const auto texts = [&] {
        return QStringList{screen.languageName(), message.messageByLanguage(), banner.imgBanner()};
    };
    EXPECT_EQ(texts(), (QStringList{"a", "", "c"}));
    ZPay::shared()->language = Language::en;
    EXPECT_EQ(texts(), (QStringList{"", "b", ""}));
}

TEST_F(AppConfig, StyleGoesByTheStartOfTheTenantId) {
    const struct {
        const char* tenants;
        std::optional<QString> tenant;
        std::optional<QString> chosen;
    } cases[] = {
        {R"({})", "AELTRO_APP", {}},
        {R"({"AELTRO_WEB":{},"DEFAULT":{}})", "AELTRO_APP", "DEFAULT"},
        {R"({"DEFAULT":{},"AELTRO":{},"AELTRO_APP":{}})", "AELTRO_APP", "AELTRO"},
        {R"({"aeltro_app":{}})", "AELTRO_APP", {}},
        {R"({"AELTRO":{},"DEFAULT":{}})", {}, "DEFAULT"},
        {R"({"DEFAULT":{},"":{}})", {}, ""},
    };
    for (const auto& test : cases) {
        const auto held =
            config(R"("image":{"topBanner":[],"centerBanner":[],"tenants":)" + QByteArray(test.tenants) + "}");
        ASSERT_TRUE(held) << test.tenants;
        ZPay::shared()->TENANT_ID = test.tenant;
        const auto data = held->image->bannerData();
        EXPECT_EQ(data ? std::optional(data->partnerId) : std::nullopt, test.chosen) << test.tenants;
    }
}

TEST_F(AppConfig, FeaturesGoByTheWholeTenantId) {
    const auto entry = [](const QByteArray& name) {
        return "\"" + name + R"(":{"ekycLiveness":"","IBFT":")" + name + R"(","merchantHosted":"","fastpay":""})";
    };
    const auto held =
        JSON::decode<Config>(R"({"features":{"PELTOPAY":null,)" + entry("AELTRO_APP") + "," + entry("ZUVELAJOY") + "," +
                             entry("ZUVELAPAY") + "," + entry("DEFAULT") + "}}");
    ASSERT_TRUE(held);
    const struct {
        std::optional<QString> tenant;
        std::optional<QString> chosen;
    } cases[] = {
        {{}, "DEFAULT"},           {"", "DEFAULT"},       {"AELTRO_APP", "AELTRO_APP"}, {"AELTRO_WEB", "AELTRO_APP"},
        {"aeltro_app", "DEFAULT"}, {"AELTRO", "DEFAULT"}, {"ZUVELAJOY", "ZUVELAJOY"},   {"ZUVELAPAY", "ZUVELAPAY"},
        {"PELTOPAY", {}},
    };
    for (const auto& test : cases) {
        ZPay::shared()->TENANT_ID = test.tenant;
        const auto data = held->featureData();
        EXPECT_EQ(data ? std::optional(data->IBFT) : std::nullopt, test.chosen)
            << test.tenant.value_or("none").toStdString();
    }
}
