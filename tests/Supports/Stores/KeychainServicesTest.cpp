#include "Supports/Stores/KeychainServices.h"

#include "Platform/Foundation/Bundle.h"
#include "Support/SessionTest.h"
#include "Supports/Services/GlobalServices.h"

class KeychainServicesTest : public SessionTest {
protected:
    KeychainServices& keychain = GlobalServices::keychainServices();
};

TEST_F(KeychainServicesTest, KeysFollowTheTenant) {
    const std::pair<std::optional<QString>, QString> cases[]{
        {" ZUVELAPAY\n", "BIOMETRIC_INFO_ZUVELAPAY"}, {" \n", "BIOMETRIC_INFO"}, {std::nullopt, "BIOMETRIC_INFO"}};
    for (const auto& [tenant, key] : cases) {
        ZPay::shared()->TENANT_ID = tenant;
        EXPECT_EQ(Const::Keychain::BIOMETRIC_INFO(), key);
    }
}

TEST_F(KeychainServicesTest, ReadsOnlyWhatIsText) {
    bool saved = false;
    keychain.set(QString("đ"), "key", [&](bool success) { saved = success; });
    EXPECT_TRUE(saved);
    EXPECT_EQ(keychain.string("key"), "đ");
    EXPECT_EQ(Keychain::standard().find(*Bundle::identifier(), "key"), Keychain::Status::ok);
    keychain.set(QByteArray("\xff\xfe"), "key");
    EXPECT_EQ(keychain.string("key"), std::nullopt);
    keychain.remove("key");
    EXPECT_EQ(keychain.string("key"), std::nullopt);
}

TEST_F(KeychainServicesTest, KeepsTheVersionsOfMasterData) {
    using namespace Const::Keychain;
    keychain.setMasterDataInfo(CONFIG_INFO);
    EXPECT_FALSE(keychain.masterDataInfo(CONFIG_INFO)); // nobody is signed in

    ResponseProfile profile;
    profile.masterData = {.appInfo = {{}}, .bankIbft = {{"3"}}};
    ZPay::shared()->userProfile = profile;
    for (const auto& key : {CONFIG_INFO, BANK_LINK_INFO, BANK_IBFT_INFO, QString("OTHER")}) {
        keychain.setMasterDataInfo(key);
    }
    EXPECT_EQ(keychain.string(CONFIG_INFO), "{}");
    EXPECT_FALSE(keychain.masterDataInfo(BANK_LINK_INFO));
    EXPECT_EQ(keychain.masterDataInfo(BANK_IBFT_INFO)->version, "3");
    EXPECT_EQ(keychain.string("OTHER"), std::nullopt);
}
