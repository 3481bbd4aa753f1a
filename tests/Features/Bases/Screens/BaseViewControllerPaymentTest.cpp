/*
 * Checks how a payment is authorised by PIN or by face, and when Face ID is switched on or given
 * up. The fixture signs in a user with a PIN and puts its own Sensor behind LAContext, so a test
 * chooses the answer and the enrolled faces. Authorisation then reports the outcome through one of
 * four callbacks, which hear turns into words in a single string. The Face ID state is spread over
 * the keychain, the preferences and ZPay, and switchFaceIdOn fills it for tests that start with
 * Face ID active.
 */
#include "Features/Bases/Payment/Authorisation.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Devices/LAContext.h"
#include "Support/ScreenTest.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Stores/Preferences.h"

namespace {

struct Sensor : LAContext::Sensor {
    LAContext::BiometryType type() const override { return LAContext::BiometryType::faceID; }
    QByteArray enrolmentState() const override { return enrolled; }
    // The reply comes within the call, before ask returns. The count lets a test prove that the
    // sensor was left alone.
    void ask(const QString&, const QString&, LAContext::Reply reply) override {
        ++asked;
        reply(answer);
    }
    QByteArray enrolled = "one face";
    LAContext::Code answer = LAContext::success;
    int asked = 0;
};

class PaymentTest : public KitScreenTest {
protected:
    PaymentTest() {
        ResponseProfile profile;
        profile.userID = "0901234567";
        profile.phone = "0901234567";
        profile.passcode = true;
        profile.enableBiometric = true;
        ZPay::shared()->userProfile = profile;
        // The sensor is a static of LAContext, so the destructor has to take it out again or it
        // would reach into the next test.
        LAContext::sensor = sensor;
    }
    ~PaymentTest() override { LAContext::sensor = nullptr; }

    static QString proof() { return BaseViewModel().proofOf("123456").value(); }
    void switchFaceIdOn() {
        GlobalServices::keychainServices().set(QString("token"), Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN());
        BaseViewModel::keepFaceId();
        // The enrolment is kept as it is now. A test that changes sensor->enrolled later makes the
        // two differ, as after adding a face.
        Preferences::set(PreferencesKey::DOMAIN_BIOMETRIC, sensor->enrolled);
    }
    auto hear(const QString& what) {
        // The lambda takes any arguments, so it fits callbacks of different signatures. Words are
        // joined without a separator: two callbacks in one try would give "PINFace ID" and fail
        // the comparison.
        return [=, this](const auto&...) { heard += what; };
    }
    // What a payment does next, after a message of the last try.
    QString authorised(const QString& message = {}) {
        // An empty result means that no callback came within the second, for example because the
        // PIN sheet is still waiting for input.
        heard.clear();
        authorisation.ask(message, {hear("PIN"), hear("Face ID"), hear("start over"), hear("forgot")});
        advance(1);
        return heard;
    }

    const std::shared_ptr<Sensor> sensor = std::make_shared<Sensor>();
    const std::shared_ptr<BaseViewController> screen = open(std::make_shared<BaseViewController>());
    // It is built from *screen, so it has to be declared after screen.
    Authorisation authorisation{*screen};
    Preferences& preferences = Preferences::instance();
    QString heard;
};

}

TEST_F(PaymentTest, TheAnswerToAPinDecidesWhatComesNext) {
    // Codes are compared exactly: "100" leads to the OTP, but " 100" with a space is skipped like
    // an unknown one. "912" comes last because its alert stays open for the checks after the loop,
    // and its callback waits for the button.
    const std::pair<std::optional<AppError>, QString> cases[]{
        {{}, "skip"},
        {AppError{"100"}, "OTP"},
        {AppError{"910"}, "again"},
        {AppError{"183"}, "again"},
        {AppError{" 100"}, "skip"},
        {AppError{"500"}, "skip"},
        {AppError{"912"}, ""},
    };
    for (const auto& [error, next] : cases) {
        SCOPED_TRACE(error ? error->errorCode.toStdString() : "none");
        heard.clear();
        screen->catchPasscodeError(error, hear("skip"), hear("again"), hear("stop"), hear("OTP"));
        advance(1);
        EXPECT_EQ(heard, next);
    }
    EXPECT_TRUE(shows("Bạn đã nhập sai nhiều lần, vui lòng thử lại sau ít phút"));
    tap("Đóng");
    advance(1);
    EXPECT_EQ(heard, "stop");
}

TEST_F(PaymentTest, OnlyAnAcceptedFaceCountsAsTheEnrolledOne) {
    // The columns are the sensor's answer, success and cancelled. A refused face, the fallback and
    // a lockout count as neither. Success has to be the last row, since it stores the enrolment
    // that the loop expects to be undefined before each try.
    const std::tuple<LAContext::Code, bool, bool> cases[]{
        {LAContext::userCancel, false, true},     {LAContext::authenticationFailed, false, false},
        {LAContext::userFallback, false, false},  {LAContext::biometryLockout, false, false},
        {LAContext::passcodeNotSet, false, true}, {LAContext::Code(-10), false, true},
        {LAContext::success, true, true},
    };
    for (const auto& [answer, success, cancelled] : cases) {
        SCOPED_TRACE(answer);
        EXPECT_TRUE(Preferences::get(PreferencesKey::DOMAIN_BIOMETRIC).isUndefined());
        sensor->answer = answer;
        std::optional<std::pair<bool, bool>> told;
        screen->requestFaceAuthPayment([&](bool success, bool cancelled) { told = {success, cancelled}; });
        advance();
        EXPECT_EQ(told, std::pair(success, cancelled));
    }
    EXPECT_EQ(Preferences::get(PreferencesKey::DOMAIN_BIOMETRIC).toByteArray(), "one face");

    LAContext::sensor = nullptr;
    // With no sensor the expected answer is no success but cancelled. Any other pair gives "?".
    screen->requestFaceAuthPayment([&](bool success, bool cancelled) { heard = success || !cancelled ? "?" : "none"; });
    advance();
    EXPECT_EQ(heard, "none");
}

TEST_F(PaymentTest, AfterARefusedFaceThePinIsAskedForOnce) {
    switchFaceIdOn();
    EXPECT_EQ(authorised(), "Face ID");
    sensor->answer = LAContext::authenticationFailed;
    EXPECT_EQ(authorised(), "start over");
    // The refusal before makes this try go to the PIN, and the text about the face takes
    // precedence over the message passed in.
    EXPECT_EQ(authorised("the server's message"), "");
    EXPECT_TRUE(shows("Bạn đã nhập sai khuôn mặt quá số lần cho phép, vui lòng nhập PIN để tiếp tục"));
    type("123456");
    advance(1);
    EXPECT_EQ(heard, "PIN");

    // The typed PIN has used up the detour, so the face is asked for again. After a mere cancel
    // the PIN sheet shows the message it was given.
    sensor->answer = LAContext::userCancel;
    EXPECT_EQ(authorised(), "start over");
    EXPECT_EQ(authorised("the server's message"), "");
    EXPECT_TRUE(shows("the server's message"));
}

TEST_F(PaymentTest, AWrongPinIsTypedAgain) {
    switchFaceIdOn();
    authorisation.insistOnPin();
    authorised("Sai PIN");
    // Face ID is on, yet insistOnPin keeps the sensor from being asked at all.
    EXPECT_EQ(sensor->asked, 0);
    EXPECT_TRUE(shows("Sai PIN"));
}

TEST_F(PaymentTest, NewFacesEndFaceId) {
    switchFaceIdOn();
    sensor->enrolled = "two faces";
    // While the profile has biometrics off, changed faces do not matter and the stored information
    // stays. Once it is on, the same check finds the difference and removes it.
    ZPay::shared()->userProfile.edit([](auto& profile) { profile->enableBiometric = false; });
    EXPECT_FALSE(screen->checkEnableBiometricPayment());
    EXPECT_TRUE(ZPay::shared()->biometricInfo);
    ZPay::shared()->userProfile.edit([](auto& profile) { profile->enableBiometric = true; });
    EXPECT_FALSE(screen->checkEnableBiometricPayment());
    EXPECT_FALSE(ZPay::shared()->biometricInfo);
}

TEST_F(PaymentTest, ATickBesideThePinSwitchesFaceIdOnAfterThePayment) {
    authorised();
    tap("Kích hoạt khuôn mặt cho giao dịch sau");
    tap(outlet("inputPin")); // the keyboard has gone
    type("123456");
    advance(1);
    EXPECT_EQ(heard, "PIN");
    // The first call uses up the tick, so the second must not register again. One request is
    // expected in total.
    for (int result = 0; result < 2; ++result) screen->activeBiometricAfterPayment(proof());
    ASSERT_TRUE(waitUntil([] { return bool(ZPay::shared()->biometricInfo); }));
    EXPECT_EQ(backend().requests("BiometricRegisterAuth").size(), 1);
    EXPECT_FALSE(preferences.getBool(PreferencesKey::ACTIVE_FACE_ID_AFTER_PAYMENT));
    EXPECT_EQ(authorised(), "Face ID");
}

TEST_F(PaymentTest, ATickCountsOnceAlsoWhenFaceIdCouldNotBeSwitchedOn) {
    // Setting the preference directly stands in for the tick in the PIN sheet.
    preferences.setBool(PreferencesKey::ACTIVE_FACE_ID_AFTER_PAYMENT, true);
    backend().refuse("BiometricRegisterAuth", "500");
    screen->activeBiometricAfterPayment(proof());
    EXPECT_TRUE(waitUntil([&] { return !preferences.getBool(PreferencesKey::ACTIVE_FACE_ID_AFTER_PAYMENT); }));
}

TEST_F(PaymentTest, APushedMessageStopsThePin) {
    // With a pushed message pending, neither the sheet nor a callback may appear.
    screen->signalNoti = 1;
    EXPECT_EQ(authorised(), "");
    EXPECT_FALSE(screen->presentedViewController());
}
