#include "ZuvelaPay.h"

#include "Platform/Devices/LAContext.h"
#include "Support/BackendTest.h"
#include "Support/SessionTest.h"
#include "Supports/Stores/Preferences.h"

using ZuvelaPayTest = SessionTest;

TEST_F(ZuvelaPayTest, EveryAccessTakesTheStoredToken) {
    EXPECT_EQ(ZPay::shared()->BEAR_TOKEN, "");
    EXPECT_FALSE(ZPay::shared()->isLogged());
    ZPay::shared()->BEAR_TOKEN = "not stored";
    EXPECT_EQ(ZPay::shared()->BEAR_TOKEN, "");
    Preferences::instance().setString(PreferencesKey::BEAR_TOKEN, "token");
    EXPECT_EQ(ZPay::shared()->BEAR_TOKEN, "token");
    EXPECT_TRUE(ZPay::shared()->isLogged());
}

TEST_F(ZuvelaPayTest, TheSessionsPhoneFollowsTheProfile) {
    ResponseProfile profile;
    profile.userID = "the user's id";
    ZPay::shared()->userProfile = profile;
    EXPECT_EQ(ZPay::shared()->currentSessionPhone, "the user's id");
    ZPay::shared()->userProfile = std::nullopt;
    EXPECT_EQ(ZPay::shared()->currentSessionPhone, "");
}

TEST_F(ZuvelaPayTest, TellsTheKindOfBiometry) {
    struct Sensor : LAContext::Sensor {
        LAContext::BiometryType type() const override { return kind; }
        QByteArray enrolmentState() const override { return {}; }
        void ask(const QString&, const QString&, LAContext::Reply) override {}
        LAContext::BiometryType kind = LAContext::BiometryType::touchID;
    };
    EXPECT_FALSE(ZPay::shared()->isSupportFaceId());
    const auto sensor = std::make_shared<Sensor>();
    LAContext::sensor = sensor;
    EXPECT_TRUE(ZPay::shared()->isSupportFaceId());
    EXPECT_TRUE(ZPay::shared()->hasTouchId);
    sensor->kind = LAContext::BiometryType::none;
    EXPECT_FALSE(ZPay::shared()->isSupportFaceId());
    EXPECT_TRUE(ZPay::shared()->hasTouchId);
    sensor->kind = LAContext::BiometryType::faceID;
    EXPECT_TRUE(ZPay::shared()->isSupportFaceId());
    EXPECT_FALSE(ZPay::shared()->hasTouchId);
    LAContext::sensor = nullptr;
}

TEST_F(ZuvelaPayTest, FindsSupportedBanks) {
    EXPECT_TRUE(ZPay::shared()->allBank().isEmpty());
    EXPECT_FALSE(ZPay::shared()->getHDBank());

    const auto bank = [](const QString& id, const QString& shortName, const std::optional<QString>& connectType = {}) {
        ResponseSupportBankList::BankData bank;
        bank.bankID = id;
        bank.bankShortName = shortName;
        bank.connectType = connectType;
        return bank;
    };
    ZPay::shared()->SUPPORT_BANK = {6,
                                    1,
                                    {bank("visa", "Visa"), bank("ACB", "ACB"), bank("VCB", "VCB", "DIRECT"),
                                     bank("HDB", "HDBank"), bank("MASTER", "M"), bank("JCB", "JCB")}};
    QStringList ids;
    for (const auto& bank : ZPay::shared()->supportBanks()) ids.append(bank.bankID);
    EXPECT_EQ(ids, QStringList({"VCB", "HDB", "ACB"}));
    EXPECT_EQ(ZPay::shared()->allBank().size(), 6);
    EXPECT_EQ(ZPay::shared()->getHDBank()->bankShortName, "HDBank");

    const std::tuple<QString, QString, bool> cases[]{
        {"ACB", "", true}, {"ACB", "ACB", true}, {"ACB", "VCB", false}, {"acb", "", false}};
    for (const auto& [id, shortName, isFound] : cases) {
        EXPECT_EQ(ZPay::shared()->getSupportBank(id, shortName).has_value(), isFound) << qPrintable(id + shortName);
    }
}

TEST_F(ZuvelaPayTest, FindsLinkedCards) {
    EXPECT_FALSE(ZPay::shared()->getLinkedBank("ACB"));
    BaseAPIResponse::ResponseLinkBank::CardData napas, direct;
    napas.bankID = "ACB";
    napas.channelID = "NAPAS";
    direct.bankID = "VCB";
    direct.channelID = "VCB";
    ZPay::shared()->LINKED_BANK = {2, 1, {napas, direct}};
    EXPECT_EQ(ZPay::shared()->getLinkedBank("acb")->channelID, "NAPAS");
    EXPECT_EQ(ZPay::shared()->getLinkedDirectBank()->bankID, "VCB");
}

TEST_F(ZuvelaPayTest, SearchesTheConfiguration) {
    EXPECT_EQ(ZPay::shared()->getTopBannerCount(), 0);
    EXPECT_EQ(ZPay::shared()->getServiceIconUrl("BILL"), std::nullopt);
    EXPECT_FALSE(ZPay::shared()->getSupportTicketScreen());

    ResponseAppConfig config;
    config.service = {{{.name = "Bill", .service = "Bill", .icon = "https://icon"}}};
    config.image.emplace();
    config.image->topBanner = {{}, {}};
    config.image->centerBanner = {{}, {" ", ""}, {"https://image", ""}};
    config.ticketSupportScreen = {{{"other_screen", "other", {}, {}}, {"kyc_screen", "kyc", {{"KYC"}}, {}}}};
    ZPay::shared()->APP_CONFIG = config;
    EXPECT_EQ(ZPay::shared()->getServiceIconUrl("BILL"), "https://icon");
    EXPECT_EQ(ZPay::shared()->getTopBannerCount(), 2);
    EXPECT_EQ(ZPay::shared()->getCenterBannerCount(), 2);
    EXPECT_EQ(ZPay::shared()->getSupportTicketScreen()->id, "other_screen");
    ZPay::shared()->flow->supportRouter = "KYC";
    EXPECT_EQ(ZPay::shared()->getSupportTicketScreen()->id, "kyc_screen");
}

TEST_F(ZuvelaPayTest, FindsTheTenantsPartner) {
    ResponseProfile profile;
    const auto partner = [](const QString& id) {
        ResponseProfile::Partner partner;
        partner.partnerId = id;
        return partner;
    };
    profile.partners = {{partner("AELTRO_APP_2"), partner("AELTRO"), partner("")}};
    ZPay::shared()->userProfile = profile;
    ZPay::shared()->TENANT_ID = "AELTRO_APP";
    EXPECT_EQ(ZPay::shared()->getPartner()->partnerId, "AELTRO");
    ZPay::shared()->TENANT_ID = std::nullopt;
    EXPECT_EQ(ZPay::shared()->getPartner()->partnerId, "");
}

class ConfiguredPictures : public BackendTest {};

TEST_F(ConfiguredPictures, AreLoadedBeforeAScreenShowsThem) {
    ResponseAppConfig config;
    config.service = {{{.icon = backend().url() + "/icon"}}};
    config.image.emplace();
    config.image->topBanner = {{.img = backend().url() + "/vietnamese", .imgEn = backend().url() + "/english"}};
    config.image->centerBanner = {{.img = backend().url() + "/center"}, {.img = "no address"}};
    ZPay::shared()->language = Language::en;
    ZPay::shared()->APP_CONFIG = config;
    ASSERT_TRUE(waitUntil([] { return backend().requests().size() == 3; }));
    QStringList paths;
    for (const auto& request : backend().requests()) paths.append(request.path);
    paths.sort();
    EXPECT_EQ(paths, QStringList({"/center", "/english", "/icon"}));
    ZPay::shared()->APP_CONFIG = std::nullopt;
}
