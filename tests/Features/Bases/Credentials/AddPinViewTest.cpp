/*
 * Takes the PIN sheet through creating, changing and replacing a PIN against a test backend.
 * openPin() places the view in a sheet and has its callbacks noted in told; tests then type six
 * digits at a time and move time on until the sheet has closed. A change or replacement needs a
 * challenge first, so requestChallenge() comes before openPin() there. Counting the requests shows
 * which operation a mode uses and that wrong entries send nothing.
 */
#include "Features/Bases/Credentials/AddPinView.h"

#include "CredentialsTest.h"
#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Supports/Extensions/String+Encoding.h"

namespace {

using PinMod = AddPinView::PinMod;

class AddPinViewTest : public CredentialsTest {
protected:
    // The callbacks go through hear(), so told equals "made" or "changed" just when the sheet was
    // gone before the report.
    void openPin(PinMod mode) {
        const auto input = loadView<AddPinView>();
        input->pinMode = mode;
        input->onMaked = hears("made");
        input->onChanged = hears("changed");
        input->onForgotPasscode = [this] { hear("forgotten"); };
        openSheet({.showSubmit = false, .contentHeight = HDBankOTPInputView::height, .childView = input});
    }
    // As the screens do before they open the sheet.
    void requestChallenge(const QString& mode) {
        int answers = 0;
        // Counts answers that carry a challenge; a failed request leaves the count as it is and
        // the wait below fails. With "OTP" a second answer, to the confirmed code, has to follow.
        const auto count = [&](const auto& challenge, const auto&) { answers += challenge.has_value(); };
        const auto viewModel = std::make_shared<BaseViewModel>();
        viewModel->requestForgotPIN(mode, count);
        ASSERT_TRUE(waitUntil([&] { return answers == 1; }));
        if (mode != "OTP") return;
        viewModel->confirmForgotPinOTP("123456", count);
        ASSERT_TRUE(waitUntil([&] { return answers == 2; }));
    }
    // For entries that send a request. Those that merely lead to the next step use type() alone.
    void typeAndWait(const QString& digits) {
        type(digits);
        waitForAnswer();
    }
    qsizetype sent(const QString& operation) const { return backend().requests(operation).size(); }
};

}

TEST_F(AddPinViewTest, APinIsCreatedWhenItWasEnteredTwice) {
    // The user starts without a PIN, so the flag found set at the end can come from the creation
    // alone.
    kit->userProfile.edit([](auto& profile) { profile->passcode = false; });
    openPin(PinMod::Make);
    const auto* back = outlet("btnBack");
    type("246810");
    EXPECT_TRUE(shows("Xác nhận lại mã PIN"));
    EXPECT_TRUE(back->isHidden());
    type("246811");
    EXPECT_TRUE(shows("Mã PIN không đúng"));
    EXPECT_FALSE(back->isHidden());

    // Going back drops the first entry, so the PIN can be chosen anew.
    tap(outlet("btnBack"));
    EXPECT_FALSE(shows("Mã PIN không đúng"));
    EXPECT_TRUE(back->isHidden());
    type("111111");
    // A mismatch keeps the first entry: the next six digits replace the wrong ones and are
    // compared with 111111 again.
    type("222222");
    typeAndWait("111111");
    EXPECT_TRUE(shows("Tạo mã PIN thành công"));
    tap(outlet("inputPin"));
    type("111111"); // nobody listens any more
    // The success message stays for a while: nothing is reported after 1.9 seconds, and "made" has
    // come by 2.9.
    advance(1.9);
    EXPECT_TRUE(told.isEmpty());
    advance(1);
    EXPECT_EQ(told, QStringList("made"));
    EXPECT_TRUE(kit->userProfile->passcode);
    // Neither the mismatches nor the digits typed after the success have led to a request.
    EXPECT_EQ(sent("SETUP_PASSCODE"), 1);
}

TEST_F(AddPinViewTest, AFailedCreationCanBeTriedAgain) {
    kit->userProfile.edit([](auto& profile) { profile->passcode = false; });
    openPin(PinMod::Make);
    type("246810");
    backend().refuse("SETUP_PASSCODE", "500", "Hệ thống bận");
    typeAndWait("246810");
    EXPECT_TRUE(shows("Hệ thống bận"));
    // Being offline is the second kind of failure. After both the first entry is kept, so
    // repeating the confirmation is enough.
    Reachability::provider = [] { return false; };
    typeAndWait("246810");
    EXPECT_TRUE(shows("Đã có lỗi xảy ra"));
    advance(3);
    EXPECT_FALSE(kit->userProfile->passcode);

    Reachability::provider = [] { return true; };
    backend().reset();
    typeAndWait("246810");
    advance(3);
    EXPECT_EQ(told, QStringList("made"));
}

TEST_F(AddPinViewTest, AChangeAsksForTheCurrentPinFirst) {
    requestChallenge("PASSCODE");
    openPin(PinMod::Change);
    typeAndWait("000000");
    EXPECT_TRUE(shows("Thông tin xác thực không đúng"));
    EXPECT_TRUE(shows("Quên mã PIN"));
    typeAndWait("123456");
    EXPECT_TRUE(shows("Tạo mã PIN mới"));
    EXPECT_FALSE(shows("Quên mã PIN"));
    type("246810");
    EXPECT_TRUE(shows("Xác nhận mã PIN"));
    type("246811");
    EXPECT_TRUE(shows("Mã PIN không đúng"));
    // Removes the last digit of 246811, and the 0 then completes 246810. The wrong entry can be
    // corrected without typing it all again.
    press(Qt::Key_Backspace);
    typeAndWait("0");
    EXPECT_TRUE(shows("Đổi mã pin thành công"));
    advance(3);
    EXPECT_EQ(told, QStringList("changed"));
    EXPECT_EQ(sent("CHANGE_PASSCODE"), 1);
}

TEST_F(AddPinViewTest, ARefusedChangeClosesTheSheet) {
    requestChallenge("PASSCODE");
    openPin(PinMod::Change);
    typeAndWait("123456");
    type("246810");
    // Unlike a refused creation, a refused change ends the sheet: the message appears in an alert
    // and told holds "closed" without "changed".
    backend().refuse("CHANGE_PASSCODE", "500", "Hệ thống bận");
    typeAndWait("246810");
    advance();
    EXPECT_TRUE(shows("Hệ thống bận"));
    tap("Đóng");
    advance(1);
    EXPECT_EQ(told, QStringList("closed"));
}

TEST_F(AddPinViewTest, TooManyTriesCloseTheSheet) {
    requestChallenge("PASSCODE");
    openPin(PinMod::Change);
    // The 5 in minLock is the number of minutes named in the message, and it ends the sheet in
    // place of another try.
    backend().answer("CONFIRM_PASSCODE_TRANSACTION", {.body = R"({"resCode": "000", "resData": {"minLock": 5}})"});
    typeAndWait("000000");
    advance(1);
    EXPECT_TRUE(shows("Vui lòng thử lại sau 5 phút nữa"));
    EXPECT_FALSE(shows("Nhập mã PIN hiện tại"));
    EXPECT_TRUE(told.isEmpty());
}

TEST_F(AddPinViewTest, AForgottenPinIsReplacedAfterAConfirmedCode) {
    requestChallenge("OTP");
    openPin(PinMod::ChangeNewPin);
    type("246810");
    backend().refuse("CONFIRM_PASSCODE_FORGOT", "500");
    typeAndWait("246810");
    advance();
    tap("Đóng");
    advance(1);
    // A refusal here leads back to the first step, so the new PIN has to be entered twice again.
    EXPECT_TRUE(shows("Tạo mã PIN mới")); // from the start
    backend().reset();
    type("246810");
    typeAndWait("246810");
    advance(3);
    EXPECT_EQ(told, QStringList("changed"));
    EXPECT_EQ(sent("CONFIRM_PASSCODE_FORGOT"), 1);
    // Replacing a forgotten PIN has its own operation and must not use that of an ordinary change.
    EXPECT_EQ(sent("CHANGE_PASSCODE"), 0);
}
