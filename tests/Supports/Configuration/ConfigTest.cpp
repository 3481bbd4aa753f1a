#include "Supports/Configuration/Config.h"

#include "Platform/Foundation/Bundle.h"
#include "Support/SessionTest.h"
#include "Supports/Configuration/Settings.h"

using ConfigTest = SessionTest;

TEST_F(ConfigTest, FollowsTheTenant) {
    Settings::shared().apiBase = "https://api-uat.example";
    ZPay::shared()->URL_PARTNER = "https://cinema.example";
    const struct {
        std::optional<QString> tenant;
        MERCHANT merchant;
        QString brand;
        bool notifies, showsBack, hasFunctions;
        Environment environment = Environment::UAT;
    } cases[]{
        {"AELTRO_WEB", MERCHANT::XQ, "Vellpay", false, true, true},
        {"AELTRO_APP", MERCHANT::XQ, "Vellpay", false, true, true},
        {"ZUVELAJOY", MERCHANT::ZJoy, "Vellpay", false, true, true},
        {"ZUVELAPAY", MERCHANT::ZuvelaPay, "Zuvela Pay", true, false, true},
        {"PELTOPAY", MERCHANT::Pelto, "Quenara", true, false, false, Environment::PROD},
        {"aeltro_web", MERCHANT::Other, "Vellpay", true, true, true},
        {"", MERCHANT::Other, "Vellpay", true, true, true},
        {std::nullopt, MERCHANT::Other, "Vellpay", true, true, true},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(qPrintable(test.tenant.value_or("none")));
        ZPay::shared()->TENANT_ID = test.tenant;
        EXPECT_EQ(Config::merchant(), test.merchant);
        EXPECT_EQ(Config::brandName(), test.brand);
        EXPECT_EQ(Config::isNotiInteractionEnabled(), test.notifies);
        EXPECT_EQ(Config::showHeaderBackBtn(), test.showsBack);
        EXPECT_EQ(Config::functionEnable(), test.hasFunctions);
        EXPECT_EQ(Config::environment(), test.environment);
        EXPECT_EQ(Config::BASE_API(),
                  test.merchant == MERCHANT::Pelto ? "https://cinema.example" : "https://api-uat.example");
    }
    Settings::shared().apiBase = "https://api-UAT.example";
    EXPECT_EQ(Config::environment(), Environment::PROD);
}

TEST_F(ConfigTest, FeaturesAreOnOnlyWhenActive) {
    EXPECT_FALSE(Config::isFastPay());
    ResponseAppConfig config;
    ZPay::shared()->TENANT_ID = "ZUVELAPAY";
    ZPay::shared()->APP_CONFIG = config;
    EXPECT_FALSE(Config::isFastPay());

    config.features.zuvelapay = {"ACTIVE", "active", "MAINTAIN", "ACTIVE"};
    ZPay::shared()->APP_CONFIG = config;
    EXPECT_TRUE(Config::isFastPay());
    EXPECT_FALSE(Config::showTransferIBFT());
    EXPECT_FALSE(Config::isMerchantHostedNapas());
}

TEST_F(ConfigTest, TakesLimitsFromTheConfigurationAsTheyStand) {
    EXPECT_EQ(Config::minTopupLimit(), 1000);
    ResponseAppConfig config;
    config.limitConfig = {.cashIn = {{0, 5}}, .cashOut = {}, .transferMoney = {{6, 7}}, .transferIBFT = {{8, 9}}};
    ZPay::shared()->APP_CONFIG = config;
    const std::pair<qint64, qint64> limits[]{
        {Config::minTopupLimit(), 0},        {Config::maxTopupLimit(), 5},
        {Config::minWithdrawLimit(), 1000},  {Config::maxWithdrawLimit(), 100000000},
        {Config::minTransferLimit(), 6},     {Config::maxTransferLimit(), 7},
        {Config::minTransferIBFTLimit(), 8}, {Config::maxTransferIBFTLimit(), 9},
    };
    for (const auto& [limit, expected] : limits) EXPECT_EQ(limit, expected);
}

TEST_F(ConfigTest, TheBuildsSettingsAreComplete) {
    EXPECT_TRUE(Bundle::identifier());
    EXPECT_TRUE(Config::BASE_API().startsWith("https://") && !Config::BASE_API().endsWith('/'));
    EXPECT_TRUE(QRegularExpression("^[A-Z]{5}$").match(Config::SDK_KEY()).hasMatch());
    EXPECT_EQ(Config::limitEditNote(), 100); // one that the file leaves out
    EXPECT_EQ(Bundle::path("settings", "JSON"), std::nullopt);
}
