#include "Supports/Stores/Preferences.h"

#include "Support/SessionTest.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Stores/LastestTransferModel.h"

#include <QDir>

using enum PreferencesKey;

class PreferencesTest : public SessionTest {
protected:
    Preferences& preferences = Preferences::instance();
};

TEST_F(PreferencesTest, CompletesPerUserKeysWithThePhone) {
    preferences.setBool(ACTIVE_FACE_ID_AFTER_PAYMENT, true);
    EXPECT_TRUE(UserDefaults::standard().boolean("ACTIVE_FACE_ID_AFTER_PAYMENT_"));

    ZPay::shared()->currentSessionPhone = "0901";
    EXPECT_FALSE(preferences.getBool(ACTIVE_FACE_ID_AFTER_PAYMENT));
    preferences.setBool(ACTIVE_FACE_ID_AFTER_PAYMENT, true);
    EXPECT_TRUE(UserDefaults::standard().boolean("ACTIVE_FACE_ID_AFTER_PAYMENT_0901"));

    preferences.clearBiometricPhone(ACTIVE_FACE_ID_AFTER_PAYMENT);
    EXPECT_FALSE(preferences.isKeyPresentInUserDefaults("ACTIVE_FACE_ID_AFTER_PAYMENT_"));
    EXPECT_TRUE(preferences.getBool(ACTIVE_FACE_ID_AFTER_PAYMENT));
    preferences.setString(BIOMETRIC_PHONE, "0901");
    preferences.clearBiometricPhone(ACTIVE_FACE_ID_AFTER_PAYMENT);
    EXPECT_FALSE(preferences.isKeyPresentInUserDefaults(ACTIVE_FACE_ID_AFTER_PAYMENT));
}

TEST_F(PreferencesTest, AnswersWithTheDefaultWhenNothingIsStored) {
    EXPECT_TRUE(preferences.getBool(FIRST_INSTALL, true));
    EXPECT_EQ(preferences.getString(LANGUAGE), std::nullopt);
    EXPECT_EQ(preferences.getString(LANGUAGE, "vi"), "vi");

    preferences.setString(LANGUAGE, "en");
    EXPECT_EQ(preferences.getVolatileString(LANGUAGE), "en");
    EXPECT_EQ(preferences.getVolatileString(LANGUAGE), std::nullopt);
    preferences.setString(LANGUAGE, "en");
    preferences.setString(LANGUAGE, std::nullopt);
    EXPECT_FALSE(preferences.isKeyPresentInUserDefaults(LANGUAGE));
}

TEST_F(PreferencesTest, KeepsTokensInTheKeychainHoweverTheyAreNamed) {
    preferences.setString(BEAR_TOKEN, "one");
    preferences.setString("REFRESH_TOKEN", "two");
    EXPECT_EQ(preferences.getString("ZPAY_BEAR_TOKEN"), "one");
    EXPECT_EQ(preferences.getString(REFRESH_TOKEN), "two");
    EXPECT_EQ(GlobalServices::keychainServices().string("ZPAY_BEAR_TOKEN"), "one");
    EXPECT_TRUE(UserDefaults::standard().object("ZPAY_BEAR_TOKEN").isUndefined());
    EXPECT_TRUE(UserDefaults::standard().object("REFRESH_TOKEN").isUndefined());

    preferences.clear("ZPAY_BEAR_TOKEN");
    EXPECT_FALSE(preferences.isKeyPresentInUserDefaults(BEAR_TOKEN));
}

TEST_F(PreferencesTest, ATokenThatCanNotBeStoredLeavesNoOldOneBehind) {
    preferences.setString(BEAR_TOKEN, "of the previous user");
    QFile::remove(folder.filePath("keychain"));
    QDir(folder.path()).mkpath("keychain/full"); // no file can take its place
    preferences.setString(BEAR_TOKEN, "new");
    EXPECT_EQ(preferences.getString(BEAR_TOKEN), std::nullopt);
}

TEST_F(PreferencesTest, RemembersTheLatestTransfers) {
    EXPECT_TRUE(preferences.getLatestTransfers().isEmpty());
    preferences.setLatestTransfers(
        {{{.phoneNumber = "0901"}, LastestTransferType::wallet}, {{}, LastestTransferType::bank}});
    const auto transfers = preferences.getLatestTransfers();
    ASSERT_EQ(transfers.size(), 2);
    EXPECT_EQ(transfers[0].contact.phoneNumber, "0901");
    EXPECT_EQ(transfers[1].type, LastestTransferType::bank);
    EXPECT_EQ(Preferences::get("LATEST_USER_TRANSFERS").toByteArray(),
              R"([{"contact":{"phoneNumber":"0901"},"type":{"wallet":{}}},{"contact":{},"type":{"bank":{}}}])");

    const std::pair<const char*, qsizetype> stored[]{
        {R"([{"contact":{},"type":{"wallet":{},"extra":1}}])", 1},
        {R"([{"contact":{},"type":{"wallet":{},"bank":{}}}])", 0},
        {R"([{"contact":{},"type":{}}])", 0},
        {R"([{"contact":{},"type":{"wallet":1}}])", 0},
        {R"([{"type":{"wallet":{}}}])", 0},
        {"?", 0},
    };
    for (const auto& [text, count] : stored) {
        Preferences::set(LATEST_USER_TRANSFERS, QByteArray(text));
        EXPECT_EQ(preferences.getLatestTransfers().size(), count) << text;
    }
}

TEST_F(PreferencesTest, ClearsGroupsOfEntries) {
    const struct {
        std::function<void()> clear;
        QList<PreferencesKey> gone;
    } cases[]{
        {[&] { preferences.clearSignInData(); }, {SESSION_KEY, MEMBER_INFO, AUTO_LOGIN, USER_ID, USER_PASSWORD}},
        {[&] { preferences.clearSessionData(); }, {SESSION_KEY, NOTIFICATION, AUTO_LOGIN}},
        {[&] { preferences.clearAppLockData(); }, {ACTIVATED_APP_LOCK, APP_LOCKED, APP_LOCK_CODE}},
        {[&] { preferences.clearAllUserData(); }, {}},
    };
    for (const auto& test : cases) {
        for (int key = 0; key <= int(DOMAIN_BIOMETRIC); ++key) preferences.setString(PreferencesKey(key), "x");
        test.clear();
        for (int key = 0; key <= int(DOMAIN_BIOMETRIC); ++key) {
            EXPECT_EQ(preferences.isKeyPresentInUserDefaults(PreferencesKey(key)),
                      !test.gone.contains(PreferencesKey(key)))
                << qPrintable(rawValue(PreferencesKey(key)));
        }
    }
}
