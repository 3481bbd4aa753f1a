#include "Supports/Theme/ZPColor.h"

#include "Support/SessionTest.h"

class ZPColorTest : public SessionTest {
protected:
    ZPColorTest() { ZPColor::forgetTenant(); }
    ~ZPColorTest() override { ZPColor::forgetTenant(); }

    static void configure(const QString& tenantColor, const QString& btMainBg) {
        ResponseAppConfig::BannerData colors;
        colors.partnerId = "DEFAULT";
        colors.tenantColor = tenantColor;
        colors.btMainBg = btMainBg;
        ResponseAppConfig config;
        config.image.emplace().tenants.array = {colors};
        ZPay::shared()->APP_CONFIG = config;
    }
};

TEST_F(ZPColorTest, FollowsTheTenantUntilTheServerHasColors) {
    const struct {
        QString tenant;
        const ZPColor& role;
        QString color;
    } cases[] = {
        {"ZUVELAJOY", ZPColor::startGradientButon, "E99F24"},
        {"ZUVELAJOY", ZPColor::endGradientButon, "FFDD00"},
        {"ZUVELAJOY", ZPColor::kycTextButton, "333333"},
        {"PELTOPAY", ZPColor::kycTextButton, "EF4872"},
        {"PELTOPAY", ZPColor::defaultTextButton, "EF4872"},
        {"ZUVELAPAY", ZPColor::xqPrimaryBackground, "EE3124"},
        {"ZUVELAPAY", ZPColor::icon, "3F306D"},
        {"AELTRO_WEB", ZPColor::kycTextButton, "ffffff"},
        {"another", ZPColor::kycTextButton, "333333"},
    };
    for (const auto& [tenant, role, color] : cases) {
        ZPay::shared()->TENANT_ID = tenant;
        ZPColor::forgetTenant();
        EXPECT_EQ(role.colorString(), color) << tenant.toStdString() << " " << role.name;
    }
    EXPECT_EQ(UIColor::named("naviColorText"), UIColor::named("#333333"));
}

TEST_F(ZPColorTest, ReadsTheServersColors) {
    configure("#803F306D", "#FFE99F24&#FFFFDD00");
    EXPECT_EQ(ZPColor::icon.colorString(), "3F306D80");
    EXPECT_EQ(ZPColor::icon.color(), UIColor::named("#3F306D80"));
    EXPECT_EQ(ZPColor::startGradientButon.colorString(), "E99F24FF");
    EXPECT_EQ(ZPColor::endGradientButon.colorString(), "FFDD00FF");

    configure("", "#E99F24");
    EXPECT_EQ(ZPColor::icon.color(), UIColor::gray);
    EXPECT_EQ(ZPColor::endGradientButon.colorString(), "#E99F24");
    configure("#3F306D", "&");
    EXPECT_EQ(ZPColor::icon.color(), UIColor::named("#3F306D"));
    EXPECT_EQ(ZPColor::endGradientButon.colorString(), "");
}
