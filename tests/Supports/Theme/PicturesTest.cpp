#include "Support/SessionTest.h"
#include "Supports/Theme/TenantImages.h"

#include <QDir>
#include <QRegularExpression>
#include <QSvgRenderer>

static const QDir pictures(":/ZuvelaPaySDK/images");

TEST(PicturesTest, KeepWhatTheirNamesSay) {
    const QRegularExpression size("[ _](\\d+)(_(\\d+))?$");
    for (const auto& file : pictures.entryInfoList({"*.svg"})) {
        const auto name = file.completeBaseName();
        SCOPED_TRACE(name.toStdString());
        const QSvgRenderer picture(file.filePath());
        ASSERT_TRUE(picture.isValid());
        EXPECT_EQ(UIImage::named(name)->isTemplate(), name.contains("template"));
        if (const auto match = size.match(name); match.hasMatch() && match.captured(1).toInt() > 9) {
            EXPECT_EQ(picture.defaultSize().width(), match.captured(1).toInt());
            const auto height = match.hasCaptured(3) ? match.captured(3) : match.captured(1);
            EXPECT_EQ(picture.defaultSize().height(), height.toInt());
        }
    }
}

TEST(PicturesTest, AMissingOneIsEmpty) {
    EXPECT_FALSE(Asset::MyQr::myqrBG_3.image().size().isEmpty());
    EXPECT_TRUE(ImageAsset{"fail_64"}.image().size().isEmpty());
}

class TenantImagesTest : public SessionTest {};

TEST_F(TenantImagesTest, FollowTheTenant) {
    const std::pair<QString, QStringList> cases[] = {
        {"PELTOPAY", {"ic_logo_pelto_wallet", "ic_logo_pelto_wallet", "zp_pelto", "zp_pelto"}},
        {"ZUVELAPAY", {"ic_main_zpay_app", "icon_circle_zp_wallet", "zp_text_logo", "zp_text_logo_white"}},
        {"AELTRO_WEB",
         {"icon_vellpay_wallet", "icon_circle_qr_wallet", "vellpay_text_logo", "vellpay_text_logo_white"}},
    };
    for (const auto& [tenant, names] : cases) {
        ZPay::shared()->TENANT_ID = tenant;
        const QStringList chosen{getIconWalletByPartner().name, getCircleIconWalletByPartner().name,
                                 getLogoByPartner().name, getLogoByPartner(false).name};
        EXPECT_EQ(chosen, names);
        for (const auto& name : names) EXPECT_TRUE(pictures.exists(name + ".svg")) << name.toStdString();
    }
}
