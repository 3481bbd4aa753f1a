#include "Features/Bases/Credentials/PinVerifyView.h"

#include "CredentialsTest.h"
#include "Supports/Extensions/String+Encoding.h"

namespace {

const QString offer = "Kích hoạt khuôn mặt cho giao dịch sau";

class PinVerifyViewTest : public CredentialsTest {
protected:
    void askForPin(const QString& error = {}) {
        const auto input = loadView<PinVerifyView>();
        input->pinErrorMessage = error;
        input->onVerified = [this](const QString& proof) { hear("verified"), proven = proof; };
        input->onForgotPasscode = [this] { hear("forgotten"); };
        openSheet({.showSubmit = false, .contentHeight = input->height, .childView = input});
    }

    QString proven;
};

}

TEST_F(PinVerifyViewTest, TheSixthDigitClosesTheSheet) {
    askForPin();
    type("12a34-5");
    EXPECT_TRUE(isOpen());
    type("6789");
    advance(1);
    EXPECT_EQ(told, QStringList("verified"));
    EXPECT_EQ(proven, sha256(QString("1234560901234567")));

    askForPin();
    paste("inputPin", "654 321 7");
    advance(1);
    EXPECT_EQ(told, QStringList({"verified", "verified"}));
    EXPECT_EQ(proven, sha256(QString("6543210901234567")));
}

TEST_F(PinVerifyViewTest, WithoutAPinEveryEntryIsRefused) {
    kit->userProfile.edit([](auto& profile) { profile->passcode = false; });
    askForPin();
    EXPECT_FALSE(shows("Mã PIN không đúng"));
    type("123456");
    EXPECT_TRUE(shows("Mã PIN không đúng"));

    kit->userProfile.edit([](auto& profile) { profile->passcode = true; });
    press(Qt::Key_Backspace);
    type("7");
    advance(1);
    EXPECT_EQ(told, QStringList("verified"));
}

TEST_F(PinVerifyViewTest, SaysWhyItAsksAgainAndLeadsToANewPin) {
    askForPin("Mã PIN không đúng. Còn 2 lần thử");
    EXPECT_TRUE(shows("Mã PIN không đúng. Còn 2 lần thử"));
    tap("Quên mã PIN");
    advance(1);
    EXPECT_EQ(told, QStringList("forgotten"));
}

TEST_F(PinVerifyViewTest, OffersBiometryOnlyWhereItIsMissing) {
    const auto sensor = LAContext::sensor;
    for (const bool isPayment : {true, false})
        for (const bool isAllowed : {true, false})
            for (const bool isActive : {true, false})
                for (const bool hasSensor : {true, false}) {
                    SCOPED_TRACE(testing::Message() << isPayment << isAllowed << isActive << hasSensor);
                    kit->isVerifyWithPayment = isPayment;
                    kit->userProfile.edit([&](auto& profile) { profile->enableBiometric = isAllowed; });
                    kit->currentSessionPhone = "0901234567";
                    kit->biometricInfo = std::make_shared<BiometricInfo>();
                    kit->biometricInfo->id = "0901234567";
                    kit->biometricInfo->isActived = isActive;
                    LAContext::sensor = hasSensor ? sensor : nullptr;
                    askForPin();
                    EXPECT_EQ(shows(offer), isPayment && isAllowed && !isActive && hasSensor);
                    window->rootViewController()->dismiss(false);
                    advance(1);
                }
}

TEST_F(PinVerifyViewTest, BiometryFollowsOnlyFromATickInThisVerySheet) {
    using enum PreferencesKey;
    kit->isVerifyWithPayment = true;
    preferences.setBool(ACTIVE_FACE_ID_AFTER_PAYMENT, true);
    askForPin();
    EXPECT_FALSE(preferences.getBool(ACTIVE_FACE_ID_AFTER_PAYMENT));
    tap(offer);
    EXPECT_TRUE(preferences.getBool(ACTIVE_FACE_ID_AFTER_PAYMENT));
    EXPECT_EQ(preferences.get(DOMAIN_BIOMETRIC).toByteArray(), "faces");
    tap(offer);
    EXPECT_FALSE(preferences.getBool(ACTIVE_FACE_ID_AFTER_PAYMENT));
    EXPECT_FALSE(preferences.isKeyPresentInUserDefaults(DOMAIN_BIOMETRIC));

    tap(offer);
    type("123");
    tap(outlet("btnClose"));
    advance(1);
    EXPECT_EQ(told, QStringList("closed"));
    EXPECT_FALSE(preferences.getBool(ACTIVE_FACE_ID_AFTER_PAYMENT));
}
