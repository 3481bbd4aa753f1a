#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/Devices/Reachability.h"
#include "Support/ScreenTest.h"

namespace {

class PinTest : public KitScreenTest {
protected:
    PinTest() { setProfile(true); }

    void setProfile(bool hasPin) {
        ResponseProfile profile;
        profile.userID = "0901234567";
        profile.phone = "0901234567";
        profile.passcode = hasPin;
        ZPay::shared()->userProfile = profile;
    }
    // Until a text shows that follows on an answer and on sheets that come and go.
    void waitFor(const QString& text) {
        // Each poll moves the time a little, because the text may depend both on an answer and on
        // an animation that has to finish.
        const auto isThere = [&] {
            advance(0.02);
            return shows(text);
        };
        // A failed ASSERT leaves just this helper, and the calling test goes on with its next
        // line.
        ASSERT_TRUE(waitUntil(isThere)) << text.toStdString() << " in " << texts().join(", ").toStdString();
        advance(1);
    }
    void typeTwice(const QString& pin) {
        type(pin);
        type(pin);
    }
    void confirmCode(const QString& code = "123456") {
        type(code);
        tap("Tiếp tục");
    }
    void askForPin() {
        // An empty proof is noted as "no PIN", which is also how a payment learns that it has to
        // begin anew.
        screen->verifyPinModal(true, "", [this](const auto& proof) { heard += proof ? "PIN" : "no PIN"; });
        advance(1);
    }
    bool isAlone() const { return !screen->presentedViewController(); }

    const std::shared_ptr<BaseViewController> screen = open(std::make_shared<BaseViewController>());
    QStringList heard;
};

}

TEST_F(PinTest, WhoHasNoPinCreatesOneBeforeTheFirstPayment) {
    const auto hear = [this](bool hasPin) { heard += hasPin ? "PIN" : "no PIN"; };
    screen->checkHasPasscode(hear);
    EXPECT_EQ(heard, QStringList("PIN")) << "at once";

    heard.clear();
    setProfile(false);
    screen->checkHasPasscode(hear);
    advance(1);
    typeTwice("246810");
    waitFor("Tạo mã PIN thành công");
    advance(3);
    EXPECT_EQ(heard, QStringList("PIN"));
    EXPECT_TRUE(isAlone());
}

// The user has created one on another phone.
TEST_F(PinTest, APinThatIsThereAlreadyServesAsWell) {
    setProfile(false);
    // The refusal with code 105 still has to set the passcode flag in the profile and report
    // success to the caller.
    backend().refuse("SETUP_PASSCODE", "105", "Đã có mã PIN");
    screen->checkHasPasscode([this](bool hasPin) { heard += hasPin ? "PIN" : "no PIN"; });
    advance(1);
    typeTwice("246810");
    ASSERT_TRUE(waitUntil([] { return ZPay::shared()->userProfile->passcode; }));
    advance(4);
    EXPECT_EQ(heard, QStringList("PIN"));
    askForPin();
    // The PIN created elsewhere is the valid one, so "123456" is accepted here and not the
    // "246810" typed above.
    type("123456");
    advance(1);
    EXPECT_EQ(heard, QStringList({"PIN", "PIN"}));
}

TEST_F(PinTest, AForgottenPinIsReplacedAndThePaymentStartsAnew) {
    askForPin();
    tap("Quên mã PIN");
    waitFor("Nhập mã OTP");
    confirmCode();
    waitFor("Tạo mã PIN mới");
    typeTwice("246810");
    waitFor("Đổi mã pin thành công");
    // The caller hears nothing while the success message is up. It gets "no PIN" after the message
    // has gone, and the next request accepts the new PIN.
    EXPECT_TRUE(heard.isEmpty());
    advance(3);
    EXPECT_EQ(heard, QStringList("no PIN"));
    EXPECT_TRUE(isAlone());

    askForPin();
    type("246810");
    advance(1);
    EXPECT_EQ(heard, QStringList({"no PIN", "PIN"}));
}

TEST_F(PinTest, AnotherCodeComesInAnotherSheet) {
    askForPin();
    tap("Quên mã PIN");
    waitFor("Nhập mã OTP");
    // The time goes just past three minutes before another code is asked for.
    advance(181);
    tap("Gửi lại");
    advance(1);
    // One request comes from the forgotten PIN and one from asking again.
    ASSERT_TRUE(waitUntil([] { return backend().requests("FORGOT_PASSCODE").size() == 2; }));
    waitFor("Nhập mã OTP");
    confirmCode();
    waitFor("Tạo mã PIN mới");
    typeTwice("246810");
    waitFor("Đổi mã pin thành công");
    advance(3);
    EXPECT_EQ(heard, QStringList("no PIN"));
    EXPECT_TRUE(isAlone());
    // Swapping the sheets must not leave the screen blocked.
    EXPECT_TRUE(screen->view()->isUserInteractionEnabled());
}

TEST_F(PinTest, ARecoveryThatCantBeginSaysWhy) {
    // The first answer brings its own text, which is shown as it is. The second has none, and its
    // minLock of 5 goes into the sentence about five minutes.
    const std::pair<QByteArray, QString> answers[]{
        {R"({"resCode":"912","errMessage":"Thử lại sau"})", "Thử lại sau"},
        {R"({"resCode":"912","resData":{"authCode":"","authMode":"","minLock":5}})", "Vui lòng thử lại sau 5 phút nữa"},
    };
    for (const auto& [answer, message] : answers) {
        backend().answer("FORGOT_PASSCODE", {.body = answer});
        heard.clear();
        askForPin();
        tap("Quên mã PIN");
        waitFor(message);
        // The callback waits until the alert is closed.
        EXPECT_TRUE(heard.isEmpty());
        tap("Đóng");
        advance(1);
        EXPECT_EQ(heard, QStringList("no PIN"));
        EXPECT_TRUE(isAlone());
    }
    Reachability::provider = [] { return false; };
    heard.clear();
    askForPin();
    tap("Quên mã PIN");
    advance(1);
    // Without a network the order is different: the caller hears at once, while the alert is still
    // open.
    EXPECT_EQ(heard, QStringList("no PIN"));
    tap("Đóng");
    advance(1);
    EXPECT_TRUE(isAlone()) << "one alert is enough";
}

TEST_F(PinTest, OnlyAPinThatIsThereCanBeChanged) {
    // A pending message keeps the sheet away although the user has a PIN.
    screen->signalNoti = 1;
    screen->showChangePinModal({});
    advance(1);
    EXPECT_TRUE(isAlone());

    screen->signalNoti = 0;
    setProfile(false);
    screen->showChangePinModal({});
    advance(1);
    EXPECT_TRUE(isAlone());
    // The hint shows while nothing is presented on the screen, so it is not a sheet of its own
    // there.
    EXPECT_TRUE(shows("Bạn chưa đặt mã PIN"));
}

TEST_F(PinTest, AForgottenPinCanBeReplacedFromTheChangeToo) {
    screen->showChangePinModal([this](bool) { heard += "changed"; });
    advance(1);
    tap("Quên mã PIN");
    advance(1);
    // The screen takes no touches while the request is under way, and takes them again once the
    // OTP sheet is there.
    EXPECT_FALSE(screen->view()->isUserInteractionEnabled());
    waitFor("Nhập mã OTP");
    EXPECT_TRUE(screen->view()->isUserInteractionEnabled());
    confirmCode();
    waitFor("Tạo mã PIN mới");
    typeTwice("246810");
    waitFor("Đổi mã pin thành công");
    advance(3);
    EXPECT_TRUE(isAlone());
    EXPECT_TRUE(heard.isEmpty()) << "that way ends without the callback";
}
