/*
 * Runs the password boxes on simulated keys, touches and time, and checks the entries they hand
 * on, their masking and their answer to a result. The fixture shows one view, whose completion
 * callback appends each finished password to a list, so a test can see both the value and how
 * often it was sent. The last tests compare pictures in both languages.
 */
#include "Features/Account/Security/CustomPasswordView.h"

#include "Support/ViewsLooksTest.h"

namespace {

using enum CustomPasswordView::TypePassLayout;

class CustomPasswordViewTest : public KitScreenTest {
protected:
    CustomPasswordViewTest() {
        show(view)->completeEntry = [this](const QString& password, auto) { entries += password; };
    }

    void begin(CustomPasswordView::TypePassLayout layout) {
        view->setTypePassTheme(layout);
        advance(0.6);
    }
    PasswordField& field() { return static_cast<PasswordField&>(*outlet("passInput")); }

    const std::shared_ptr<CustomPasswordView> view = CustomPasswordView::getView();
    QStringList entries;
};

// Six boxes end with "a1#B2c": the "x" is deleted, the paste adds nothing, Home does not move the
// insertion point, and "ZZ" finds no room. The later tap and "Z" must not produce a second entry.
TEST_F(CustomPasswordViewTest, HandsOnExactlyWhatTheBoxesHold) {
    begin(ORGIGIN_PASS);
    type("x");
    press(Qt::Key_Backspace);
    field().paste("pasted");
    type("a1#");
    press(Qt::Key_Home);
    type("B2cZZ");
    tap(&field());
    type("Z");
    EXPECT_EQ(entries, QStringList{"a1#B2c"});
    EXPECT_FALSE(field().isFirstResponder());
}

TEST_F(CustomPasswordViewTest, AFailureEmptiesTheBoxesAndSaysWhy) {
    const std::pair<CustomPasswordView::TypePassLayout, QString> cases[] = {{ORGIGIN_PASS, "Sai mật khẩu"},
                                                                            {CONFIRM_PASS, "Mật khẩu không khớp"}};
    for (const auto& [layout, message] : cases) {
        begin(layout);
        type("123456");
        std::optional<bool> result;
        view->handleResultPassEntry(false, "Sai mật khẩu", [&](bool isSuccess) { result = isSuccess; });
        // The answer to a failure is delayed: nothing right after the call, false once 0.75
        // seconds have passed. The confirming layout shows its own mismatch text instead of the
        // message passed in.
        EXPECT_FALSE(result);
        advance(0.75);
        EXPECT_EQ(result, false);
        EXPECT_TRUE(shows(message));
        type("a");
        EXPECT_EQ(field().text(), "a");
    }
}

TEST_F(CustomPasswordViewTest, ARightConfirmationStaysAndCallsBackAtOnce) {
    begin(CREATE_CONFIRM_PASS);
    type("123456");
    bool result = false;
    view->handleResultPassEntry(true, {}, [&](bool isSuccess) { result = isSuccess; });
    EXPECT_TRUE(result);
    advance(1);
    EXPECT_EQ(field().text(), "123456");
}

TEST_F(CustomPasswordViewTest, ANewLayoutMasksAgain) {
    view->initView(false, CHANGE_PASS);
    tap("Ẩn mật khẩu");
    tap("Hiện mật khẩu");
    EXPECT_FALSE(view->isSecureTextEntry());

    int forgotten = 0;
    view->handleForgotPassword = [&] { ++forgotten; };
    // Setting a layout must mask again, even though the user had just chosen to show the password.
    begin(ORGIGIN_PASS);
    tap("Quên mật khẩu");
    EXPECT_TRUE(view->isSecureTextEntry());
    EXPECT_EQ(forgotten, 1);
}

using CustomPasswordViewLooks = ViewsLooksTest;
IN_BOTH_LANGUAGES(CustomPasswordViewLooks);

TEST_P(CustomPasswordViewLooks, MaskedAndShownAfterAMismatch) {
    const auto password = add<CustomPasswordView>();
    password->initView();
    wait(1);
    type("a1#");
    look("account-boxes-masked");

    password->initView(false, CONFIRM_PASS);
    password->handleResultPassEntry(false);
    wait(1);
    type("a1#");
    look("account-boxes-shown");
}

}
