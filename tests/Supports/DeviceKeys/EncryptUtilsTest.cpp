#include "Supports/DeviceKeys/EncryptUtils.h"

#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Devices/LAContext.h"
#include "Platform/Devices/UIDevice.h"
#include "Support/BackendTest.h"
#include "Support/SessionTest.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Stores/Preferences.h"

#include <QDir>
#include <QDirIterator>
#include <openssl/pem.h>
#include <openssl/rsa.h>

using namespace EncryptUtils;

namespace {

struct Sensor : LAContext::Sensor {
    LAContext::BiometryType type() const override { return LAContext::BiometryType::faceID; }
    QByteArray enrolmentState() const override { return state; }
    void ask(const QString&, const QString&, LAContext::Reply reply) override { reply(LAContext::success); }

    QByteArray state = "one face";
};

// The back end's side: it holds only the public key.
std::shared_ptr<EVP_PKEY> publicKey(const QString& body) {
    const auto der = QByteArray::fromBase64(body.toLatin1());
    auto* start = reinterpret_cast<const uchar*>(der.constData());
    return {d2i_PUBKEY(nullptr, &start, der.size()), EVP_PKEY_free};
}

bool verifies(const QString& text, const QString& signature, EVP_PKEY* key) {
    const auto message = text.toUtf8(), bytes = QByteArray::fromBase64(signature.toLatin1());
    const std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> digest(EVP_MD_CTX_new(), EVP_MD_CTX_free);
    EVP_DigestVerifyInit(digest.get(), nullptr, EVP_sha256(), nullptr, key);
    return EVP_DigestVerify(digest.get(), reinterpret_cast<const uchar*>(bytes.constData()), bytes.size(),
                            reinterpret_cast<const uchar*>(message.constData()), message.size()) == 1;
}

QString encrypted(const QByteArray& clear, EVP_PKEY* key, int padding = RSA_PKCS1_PADDING) {
    const std::unique_ptr<EVP_PKEY_CTX, decltype(&EVP_PKEY_CTX_free)> context(EVP_PKEY_CTX_new(key, nullptr),
                                                                              EVP_PKEY_CTX_free);
    QByteArray result(256, 0);
    size_t size = result.size();
    EVP_PKEY_encrypt_init(context.get());
    EVP_PKEY_CTX_set_rsa_padding(context.get(), padding);
    EVP_PKEY_encrypt(context.get(), reinterpret_cast<uchar*>(result.data()), &size,
                     reinterpret_cast<const uchar*>(clear.constData()), clear.size());
    return result.toBase64();
}

}

class EncryptUtilsTest : public SessionTest {
protected:
    ~EncryptUtilsTest() override { LAContext::sensor = nullptr; }

    // Signed in and registered for payment by biometrics.
    void registerBiometrics() {
        ResponseProfile profile;
        profile.userID = "0901";
        profile.enableBiometric = true;
        ZPay::shared()->TENANT_ID = "ZUVELAPAY"; // its name is part of the keys
        ZPay::shared()->userProfile = profile;
        keychain.set(QString("server token"), Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN());
        getPublicKey();
        keychain.setBiometricInfo();
        Preferences::instance().setBool("FIRST_INSTALL", true);
    }
    bool isRegistered() const { return keychain.biometricInfo() && !getPrivateKey().isEmpty(); }

    KeychainServices& keychain = GlobalServices::keychainServices();
};

TEST_F(EncryptUtilsTest, KeepsTheDeviceIdentifierUntilTheReset) {
    const auto identifier = getDeviceID();
    EXPECT_TRUE(QRegularExpression("^[0-9A-F]{8}(-[0-9A-F]{4}){3}-[0-9A-F]{12}$").match(identifier).hasMatch());
    keychain.set(QString("moved here"), Const::Keychain::DEVICE_ID);
    EXPECT_EQ(getDeviceID(), "moved here");
    clearBiometric(false);
    EXPECT_EQ(getDeviceID(), "moved here");
    clearBiometric(true);
    EXPECT_EQ(getDeviceID(), identifier);
}

TEST_F(EncryptUtilsTest, SignsAndDecryptsWithTheDevicesKey) {
    EXPECT_EQ(signature("text"), std::nullopt);
    EXPECT_EQ(decryptedWithRSAPemToBase64("AAAA"), std::nullopt);

    const auto first = getPublicKey(), second = getPublicKey();
    EXPECT_NE(first, second);
    const auto old = publicKey(first), key = publicKey(second);
    ASSERT_TRUE(key);
    EXPECT_EQ(EVP_PKEY_get_bits(key.get()), 2048);
    EXPECT_TRUE(
        keychain.string(Const::Keychain::ACTIVATED_PRIVATE_KEY())->startsWith("-----BEGIN RSA PRIVATE KEY-----\n"));

    const auto signed_ = signature("tiếng Việt").value_or("");
    EXPECT_EQ(signed_.size(), 344);
    EXPECT_EQ(signature("tiếng Việt"), signed_);
    EXPECT_TRUE(verifies("tiếng Việt", signed_, key.get()));
    EXPECT_FALSE(verifies("tiếng Việt", signed_, old.get()));

    EXPECT_EQ(decryptedWithRSAPemToBase64(encrypted("token", key.get())), QByteArray("token").toBase64());
    // Fixed blocks: one that another padding makes at random looks right now and then.
    const auto otherPadding = QByteArray(1, 0) + QByteArray(255, 3);
    const auto refused = {encrypted("token", old.get()), encrypted(otherPadding, key.get(), RSA_NO_PADDING),
                          encrypted(QByteArray(256, 1), key.get(), RSA_NO_PADDING), QString("no base64!"), QString()};
    for (const auto& text : refused) EXPECT_EQ(decryptedWithRSAPemToBase64(text), std::nullopt);
}

TEST_F(EncryptUtilsTest, GivesNoPublicKeyWhenThePrivateOneCanNotBeKept) {
    QDir(folder.path()).mkpath("keychain/full"); // no file can take its place
    EXPECT_EQ(getPublicKey(), "");
}

TEST_F(EncryptUtilsTest, StoresTheActivationOnce) {
    keychain.setBiometricInfo();
    EXPECT_FALSE(ZPay::shared()->biometricInfo);

    registerBiometrics();
    ASSERT_TRUE(ZPay::shared()->biometricInfo);
    const auto info = keychain.biometricInfo();
    EXPECT_EQ(info->token, "server token");
    EXPECT_EQ(info->id, "0901");
    EXPECT_EQ(info->deviceId, getDeviceID());
    EXPECT_TRUE(info->isActived);
    EXPECT_EQ(keychain.string(Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN()), std::nullopt);
}

TEST_F(EncryptUtilsTest, TheStartCheckDropsARegistrationThatCanNotBeTrusted) {
    const struct {
        const char* what;
        std::function<void()> change;
        bool isKept;
        bool keepsDeviceID;
    } cases[]{
        {"nothing has changed", [] {}, true, true},
        {"a first start", [] { Preferences::instance().clear("FIRST_INSTALL"); }, false, false},
        {"another device",
         [&] {
             keychain.set(JSON::encode(BiometricInfo{"token", "0901", "ELSEWHERE", true}),
                          Const::Keychain::BIOMETRIC_INFO());
         },
         false, false},
        {"switched off for its user",
         [] { ZPay::shared()->userProfile.edit([](auto& profile) { profile->enableBiometric = false; }); }, false,
         true},
        {"switched off for somebody else",
         [] {
             ZPay::shared()->userProfile.edit([](auto& profile) {
                 profile->enableBiometric = false;
                 profile->userID = "0902";
             });
         },
         true, true},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.what);
        registerBiometrics();
        test.change();
        ZPay::shared()->biometricInfo = nullptr;
        checkDeviceID();
        EXPECT_EQ(isRegistered(), test.isKept);
        EXPECT_EQ(bool(ZPay::shared()->biometricInfo), test.isKept);
        EXPECT_EQ(keychain.string(Const::Keychain::DEVICE_ID).has_value(), test.keepsDeviceID);
        EXPECT_TRUE(Preferences::instance().getBool("FIRST_INSTALL"));
    }
}

TEST_F(EncryptUtilsTest, TheStartCheckWithoutARegistrationLeavesTheMarkAlone) {
    getDeviceID();
    checkDeviceID();
    EXPECT_EQ(keychain.string(Const::Keychain::DEVICE_ID), std::nullopt);
    EXPECT_FALSE(Preferences::instance().isKeyPresentInUserDefaults("FIRST_INSTALL"));
}

TEST_F(EncryptUtilsTest, NewFacesEndTheRegistration) {
    registerBiometrics();
    EXPECT_FALSE(isBioChanged()); // no sensor, so nothing to compare
    EXPECT_TRUE(isRegistered());

    const auto sensor = std::make_shared<Sensor>();
    LAContext::sensor = sensor;
    Preferences::set(PreferencesKey::DOMAIN_BIOMETRIC, sensor->state);
    EXPECT_FALSE(isBioChanged());
    EXPECT_TRUE(isRegistered());

    sensor->state = "two faces";
    EXPECT_TRUE(isBioChanged());
    EXPECT_FALSE(isRegistered());
    EXPECT_TRUE(isBioChanged()); // the recorded state went with the registration
    EXPECT_FALSE(keychain.biometricInfo() || !getPrivateKey().isEmpty());
}

TEST_F(EncryptUtilsTest, TheResetReachesThePhoneThatRegistered) {
    ZPay::shared()->currentSessionPhone = "0901";
    auto& preferences = Preferences::instance();
    preferences.setString(PreferencesKey::BIOMETRIC_PHONE, "0902");
    for (const auto* key : {"IS_ACTIVATED_FACEID_0901", "IS_ACTIVATED_FACEID_0902"}) preferences.setBool(key, true);
    clearBiometric(true);
    for (const auto* key : {"IS_ACTIVATED_FACEID_0901", "IS_ACTIVATED_FACEID_0902", "BIOMETRIC_PHONE"}) {
        EXPECT_FALSE(preferences.isKeyPresentInUserDefaults(key)) << key;
    }
}

TEST_F(EncryptUtilsTest, NoFileHoldsASecretInTheClear) {
    registerBiometrics();
    Preferences::instance().setString(PreferencesKey::BEAR_TOKEN, "bearer token");
    Preferences::instance().setString(PreferencesKey::REFRESH_TOKEN, "refresh token");
    const QByteArray secrets[]{"server token", "bearer token", "refresh token", "PRIVATE KEY",
                               getPrivateKey().left(40).toLatin1()};
    int files = 0;
    for (QDirIterator it(folder.path(), QDir::Files | QDir::Hidden, QDirIterator::Subdirectories); it.hasNext();
         ++files) {
        QFile file(it.next());
        ASSERT_TRUE(file.open(QFile::ReadOnly));
        const auto content = file.readAll();
        for (const auto& secret : secrets) EXPECT_FALSE(content.contains(secret)) << qPrintable(file.fileName());
        EXPECT_FALSE(file.permissions() & (QFile::ReadGroup | QFile::ReadOther)) << qPrintable(file.fileName());
    }
    EXPECT_EQ(files, 3);
}

class FirstActivation : public BackendTest {};

TEST_F(FirstActivation, OutlastsTheNextStart) {
    ResponseProfile profile;
    profile.userID = "0901234567";
    profile.enableBiometric = true;
    ZPay::shared()->userProfile = profile;
    auto& keychain = GlobalServices::keychainServices();
    keychain.set(QString("server token"), Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN());
    backend().answer("BiometricActive", {.body = R"({"resCode":"000"})"});
    bool isActive = false;
    std::make_shared<BaseViewModel>()->calllApiActiveFaceId(true,
                                                            [&](bool success, const auto&) { isActive = success; });
    ASSERT_TRUE(waitUntil([&] { return isActive; }));
    checkDeviceID();
    EXPECT_TRUE(keychain.biometricInfo());
}
