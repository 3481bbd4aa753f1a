#include "Backend/Services/AccountService.h"
#include "Devices/StandInSensor.h"
#include "Features/Account/Security/ModalDisableFaceIdView.h"
#include "Features/Account/Texts.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/Devices/QRCode.h"
#include "Platform/Devices/UIActivityViewController.h"
#include "Platform/Devices/UIPasteboard.h"
#include "Platform/UIKit/UISwitch.h"
#include "Support/FakePhotoLibrary.h"
#include "Support/LooksTest.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class AccountTest : public FlowTest {
protected:
    AccountTest() { LAContext::sensor = std::make_shared<StandInSensor>(LAContext::success); }
    ~AccountTest() override { LAContext::sensor = nullptr; }

    void openAccountTab() {
        start(RouteExport::HOME);
        tapAndSettle(String::tai_khoan());
    }
    void tapOutlet(const char* name) {
        tap(outlet(name));
        settle();
    }
    void enter(const QString& code) {
        wait(1);
        type(code);
        settle();
    }
    void switchFaceIdOn() {
        tapOutlet("switchFaceId");
        enter("123456");
        wait(3);
    }
    static BaseViewController& top() { return dynamic_cast<BaseViewController&>(*getTopViewController()); }
    bool isFaceIdOn() { return dynamic_cast<UISwitch&>(*outlet("switchFaceId")).isOn(); }
    static QString password() {
        return backend().with<AccountService>([](auto& account) { return account.password; });
    }
};

TEST_F(AccountTest, LeavingAsksFirstCompletesTheFlowAndSignsOut) {
    Preferences::instance().setString(PreferencesKey::REFRESH_TOKEN, "refresh");
    openAccountTab();
    tapOutlet("logoutMenu");
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "AccountViewController");
    tapOutlet("logoutMenu");
    tapAndSettle("Đồng ý");
    wait(3);
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, true, false, false"});
    EXPECT_EQ(Preferences::instance().getStringOrEmpty(PreferencesKey::REFRESH_TOKEN), "");

    const auto sent = backend().requests().size();
    ZPay::shared().showPasswordAndSecurity();
    settle();
    EXPECT_TRUE(shows("Phiên giao dịch hết hạn"));
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(backend().requests().size(), sent);
}

TEST_F(AccountTest, AnExpiredTokenClosesThePageThatTheHostHasOpenedAlone) {
    for (const bool isInside : {false, true}) {
        for (const auto* id : {"ZUVELAPAY", "AELTRO_APP"}) {
            tenant = id;
            ZPay::shared()->BEAR_TOKEN = "token";
            Preferences::instance().setString(PreferencesKey::BEAR_TOKEN, "token");
            backend().reset();
            signIn();
            if (!isInside) ZPay::shared()->userProfile = std::nullopt;
            backend().expire("token");
            ZPay::shared().showPasswordAndSecurity();
            settle();
            if (isInside) tapOutlet("viewChangePin");
            EXPECT_TRUE(shows("Phiên giao dịch hết hạn")) << id;
            tapAndSettle("Đóng");
            EXPECT_EQ(topScreen(), "") << id;
        }
    }
}

TEST_F(AccountTest, WhoIsUnderReviewIsNotAskedToVerifyAgain) {
    backend().setUser(User::UnderReview);
    openRoute(Route::ACCOUNT_MANAGER);
    tapAndSettle("Xác thực ngay");
    EXPECT_FALSE(shows("Định danh"));
    tapAndSettle("Đóng");
    EXPECT_TRUE(shows("Chờ định danh"));
}

TEST_F(AccountTest, AnotherLanguageOpensTheHomeAnew) {
    openAccountTab();
    tapOutlet("languageMenu");
    tapAndSettle("Đổi ngôn ngữ");
    EXPECT_EQ(topScreen(), "LanguageViewController");
    tapAndSettle("English");
    tapAndSettle("Đổi ngôn ngữ");
    wait(1);
    EXPECT_EQ(topScreen(), "HomeWalletViewController");
    EXPECT_TRUE(shows("Account") && hostHeard.isEmpty());
    ZPay::shared().getSelectedLanguage([](const QString& language) { EXPECT_EQ(language, "en"); });
}

TEST_F(AccountTest, RowsFollowTheTenant) {
    for (const auto& [id, rows] : {std::pair{"ZUVELAPAY", "QSLE"}, {"PELTOPAY", "E"}, {"AELTRO_APP", "QS"}}) {
        tenant = id;
        signIn();
        openRoute(Route::ACCOUNT_MANAGER);
        QString shown;
        for (const auto& [letter, row] :
             {std::pair{'Q', "myQRView"}, {'S', "viewSupport"}, {'L', "languageMenu"}, {'E', "logoutMenu"}})
            if (!outlet(row)->isHidden()) shown += letter;
        EXPECT_EQ(shown, rows) << id;
        back();
    }
}

TEST_F(AccountTest, ReportsOfItsPages) {
    openRoute(Route::ACCOUNT_MANAGER);
    auto& page = top();
    page.onCloseController({{"popTopHome", false}, {"openCashIn", true}});
    settle();
    EXPECT_EQ(topScreen(), "AccountViewController");
    backend().refuse("GET_LIST_LINK_BANK_CARD", "500");
    page.onCloseController({{"openCashIn", true}});
    settle();
    EXPECT_EQ(topScreen(), "TopupViewController");
}

TEST_F(AccountTest, TheVerifyButtonLeadsToTheCheck) {
    backend().setUser(User::New);
    openAccountTab();
    EXPECT_TRUE(outlet("viewInfo")->isHidden());
    for (const auto* button : {"Xác thực ngay", "Định danh", "Hộ chiếu"}) {
        tapAndSettle(button);
        settle();
    }
    EXPECT_EQ(topScreen(), "EkycStartViewController");
}

TEST_F(AccountTest, TheInformationPageLoadsAMissingProfileOrSaysWhyNot) {
    signIn();
    const auto openWithoutProfile = [this] {
        ZPay::shared()->userProfile = std::nullopt;
        ZPay::shared()->showVC("AccountInformationViewController", {}, {});
        settle();
    };
    openWithoutProfile();
    EXPECT_TRUE(shows("NGUYỄN VĂN AN") && shows("01/02/1990"));
    back();
    backend().refuse("PROFILE", "500");
    openWithoutProfile();
    tapAndSettle("Đóng"); // the kit's own alert
    EXPECT_EQ(topScreen(), "AccountInformationViewController");
    back();
    backend().refuse("PROFILE", "028", "Ví đang bị khoá");
    openWithoutProfile();
    EXPECT_TRUE(shows("Ví đang bị khoá"));
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "");
}

TEST_F(AccountTest, OnlyACompletedShareIsConfirmed) {
    openRoute(Route::MY_QR_CODE);
    for (const bool isCompleted : {false, true}) {
        UIActivityViewController::share = [=](const auto&, auto answer) { answer(isCompleted); };
        tapAndSettle("Chia sẻ");
        settle();
        EXPECT_EQ(shows("Chia sẻ thành công"), isCompleted);
    }
    UIActivityViewController::share = nullptr;
}

TEST_F(AccountTest, TheSavedCardHoldsTheOwnCode) {
    FakePhotoLibrary library;
    openRoute(Route::MY_QR_CODE);
    wait(1);
    tapAndSettle("ZP0901234567");
    EXPECT_EQ(UIPasteboard::string(), "ZP0901234567");
    wait(3);
    tapAndSettle("Tải xuống");
    ASSERT_EQ(library.saved.size(), 1);
    EXPECT_EQ(QRCode::read(library.saved[0].pixels()), QStringList{*ZPay::shared()->userProfile->qrInfo});
    back();
    openRoute(Route::MY_QR_CODE);
    EXPECT_EQ(backend().requests("GENERATE_QR").size(), 1);
}

TEST_F(AccountTest, FailuresAroundTheOwnCode) {
    signIn();
    backend().refuse("PROFILE", "028");
    openRoute(Route::MY_QR_CODE);
    wait(1);
    EXPECT_TRUE(shows("Tải xuống") && ZPay::shared()->userProfile);
    for (const auto& [answer, notice] : {std::pair{R"({"resCode":"028","errMessage":"Bận"})", "Bận (Sever)"},
                                         {R"({"resCode":"000","resData":{"qrImage":"?"}})", " (Data)"}}) {
        back();
        ZPay::shared()->userProfile.edit([](auto& profile) { profile->qrInfo.reset(); });
        backend().answer("GENERATE_QR", {answer});
        openRoute(Route::MY_QR_CODE);
        EXPECT_TRUE(shows(notice) && !shows("Tải xuống")) << notice;
    }
}

TEST_F(AccountTest, FaceIdIsOnOrOffOnlyWhenTheBackEndHasHeard) {
    openAccountTab();
    tapOutlet("viewSecurity");
    tapOutlet("switchFaceId");
    enter("111111");
    EXPECT_TRUE(shows("Thông tin xác thực không đúng") && !isFaceIdOn());
    enter("123456");
    wait(3);
    EXPECT_TRUE(isFaceIdOn());

    setOnline(false);
    tapOutlet("switchFaceId");
    tapAndSettle("Tiếp tục");
    wait(3);
    EXPECT_TRUE(ZPay::shared()->biometricInfo && isFaceIdOn());
    setOnline(true);
    for (int i = 0; i < 2 && topScreen() != "PasswordAndSecurityViewController"; ++i) tapAndSettle("Đóng");
    tapOutlet("switchFaceId");
    tapAndSettle("Tiếp tục");
    EXPECT_TRUE(shows("Huỷ kích hoạt Face ID thành công"));
    wait(3);
    EXPECT_FALSE(isFaceIdOn());
}

TEST_F(AccountTest, ARefusedSwitchOffStillEndsFaceIdOnThisDevice) {
    openRoute(Route::MANAGE_SERCURITY);
    switchFaceIdOn();
    backend().refuse("BiometricDeactive", "028", "Bận");
    tapOutlet("switchFaceId");
    tapAndSettle("Để sau");
    EXPECT_TRUE(isFaceIdOn());
    tapOutlet("switchFaceId");
    tapAndSettle("Tiếp tục");
    EXPECT_TRUE(shows("Huỷ kích hoạt Face ID thành công"));
    wait(3);
    EXPECT_FALSE(isFaceIdOn());
}

TEST_F(AccountTest, TheFifthWrongPinEndsAnActivation) {
    openRoute(Route::MANAGE_SERCURITY);
    backend().refuse("BiometricVerify", "047", "Sai mã PIN");
    tapOutlet("switchFaceId");
    for (int i = 0; i < 5; ++i) {
        ASSERT_EQ(topScreen(), "ModalViewController") << i;
        enter("111111");
        settle();
    }
    EXPECT_EQ(topScreen(), "AlertV2ViewController");
    EXPECT_TRUE(shows("Sai mã PIN"));
}

TEST_F(AccountTest, WithoutTheOwnersFaceNothingIsActivated) {
    openRoute(Route::MANAGE_SERCURITY);
    for (const auto answer : {LAContext::userCancel, LAContext::biometryLockout}) {
        LAContext::sensor = std::make_shared<StandInSensor>(answer);
        switchFaceIdOn();
        EXPECT_EQ(shows("sai khuôn mặt quá số lần"), answer == LAContext::biometryLockout);
    }
    tapAndSettle("Đóng");

    tapOutlet("switchFaceId");
    settle();
    tapOutlet("buttonForgotPin");
    enter("123456");
    tapAndSettle("Tiếp tục");
    enter("654321");
    enter("654321");
    wait(3);
    EXPECT_EQ(backend().requests("CONFIRM_PASSCODE_FORGOT").size(), 1);
    EXPECT_TRUE(backend().requests("BiometricActive").isEmpty() && !isFaceIdOn());
}

TEST_F(AccountTest, ANewPinCanBeChangedUnlessThatIsLocked) {
    backend().setUser(User::WithoutPin);
    openRoute(Route::MANAGE_SERCURITY);
    tapAndSettle("Đăng ký mã PIN");
    enter("246810");
    enter("246810");
    wait(3);
    EXPECT_TRUE(outlet("viewAddPin")->isHidden());
    tapOutlet("viewChangePin");
    EXPECT_TRUE(shows(StringVi::enterCurrentPINTitle));
    tapOutlet("btnClose");
    backend().change("FORGOT_PASSCODE", R"({"resData":{"minLock":7}})");
    tapOutlet("viewChangePin");
    EXPECT_TRUE(shows("thử lại sau 7 phút"));
}

TEST_F(AccountTest, BackGoesStepByStepAndARefusedPasswordClosesOnlyItsPage) {
    openAccountTab();
    tapOutlet("viewSecurity");
    tapOutlet("changePassView");
    for (const auto* entry : {"123456", "abc123"}) enter(entry);
    back();
    EXPECT_TRUE(shows(StringVi::enter_new_pass_title));
    backend().refuse("CHANGE_PASSWORD", "028", "Mật khẩu quá yếu");
    for (const auto* entry : {"111111", "111111"}) enter(entry);
    EXPECT_TRUE(shows("Mật khẩu quá yếu"));
    wait(2);
    EXPECT_EQ(topScreen(), "PasswordAndSecurityViewController");
    EXPECT_TRUE(hostHeard.isEmpty());
}

TEST_F(AccountTest, ANewPasswordEndsTheFlow) {
    openAccountTab();
    tapOutlet("viewSecurity");
    tapOutlet("changePassView");
    for (int i = 0; i < 4; ++i) enter("wrong!");
    EXPECT_TRUE(shows("Mật khẩu không đúng"));
    enter("wrong!");
    EXPECT_TRUE(shows("thử lại sau 5 phút"));
    for (const auto* entry : {"123456", "abc123", "abc124"}) enter(entry);
    EXPECT_EQ(password(), "123456");
    enter("abc123");
    wait(4);
    EXPECT_EQ(password(), "abc123");
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, true, false, false"});
}

TEST_F(AccountTest, AForgottenPasswordIsReplacedAfterAnOtpThatWasSentAgain) {
    openRoute(Route::CHANGE_PASSWORD);
    tapAndSettle("Quên mật khẩu");
    const auto firstCode = ZPay::shared()->TempRequestForgotPasscode.value().authCode;
    advance(182);
    tapOutlet("btnResendCode");
    settle();
    const auto code = ZPay::shared()->TempRequestForgotPasscode.value().authCode;
    EXPECT_NE(code, firstCode);
    enter("123456");
    tapAndSettle("Tiếp tục");
    enter("new456");
    enter("new456");
    EXPECT_TRUE(shows("Tạo mật khẩu thành công"));
    EXPECT_EQ(password(), "new456");
    EXPECT_TRUE(backend().requests("VERIFY_FORGOT_PASSCODE").value(0).body.contains(code.value().toUtf8()));
    EXPECT_TRUE(backend().requests("CHANGE_PASSWORD").value(0).body.contains("CONFIRM_PASSCODE_FORGOT-"));
    EXPECT_TRUE(backend().requests("CONFIRM_PASSCODE_FORGOT").isEmpty());
}

TEST_F(AccountTest, ThePageAloneKeepsItsUserWhenTheHostAsksAboutAnother) {
    ZPay::shared().showPasswordAndSecurity();
    settle();
    QString answer;
    ZPay::shared().getWalletBalance(
        {{"phone", "0907654321"}, {"accessToken", "other"}, {"tenantId", tenant}, {"clientKey", Backend::clientKey}},
        [&](const QString& text) { answer = text; });
    settle();
    EXPECT_EQ(answer, R"({"isSuccess":false})");
    EXPECT_EQ(ZPay::shared()->BEAR_TOKEN, "token");
}

TEST_F(AccountTest, ALate401ForAnotherUsersQuestionLeavesTheFlowOpen) {
    backend().answer("BALANCE", {.status = 401, .delay = 0.5});
    ZPay::shared().getWalletBalance(
        {{"phone", "0907654321"}, {"accessToken", "other"}, {"tenantId", tenant}, {"clientKey", Backend::clientKey}},
        [](const QString&) {});
    advance();
    start(RouteExport::ZP_LINKBANK);
    wait(3);
    EXPECT_EQ(hostHeard, QStringList());
    EXPECT_EQ(ZPay::shared()->BEAR_TOKEN, "token");
}

using AccountLooks = LooksTest<AccountTest>;
IN_BOTH_LANGUAGES(AccountLooks);

TEST_P(AccountLooks, Pages) {
    ZPay::shared()->versionApp = "3.4.0";
    openAccountTab();
    look("account", {"#4dd077", "#b8b6be"}); // the given colours of the state and the tabs
    for (const auto& [row, name] :
         {std::pair{"viewInfo", "information"}, {"myQRImageView", "my-qr"}, {"languageMenu", "language"}}) {
        tapOutlet(row);
        wait(1);
        look(QString("account-") + name);
        back();
    }
    tapOutlet("viewSecurity");
    look("account-security");
    tapOutlet("changePassView");
    enter("abc");
    look("account-password");
    enter("def");
    look("account-password-wrong");
    tapOutlet("passButton");
    look("account-password-otp");
}

TEST_P(AccountLooks, Questions) {
    openAccountTab();
    tapOutlet("logoutMenu");
    look("account-exit");
    tapAndSettle(String::dong());
    tapOutlet("viewSecurity");
    switchFaceIdOn();
    wait(3);
    tapOutlet("switchFaceId");
    look("account-face-id-off");
    tapAndSettle(String::de_sau());
    top().openModal({.textSubmitButton = String::tiep_tuc(),
                     .contentHeight = 260,
                     .childView = loadView<ModalDisableFaceIdView>(),
                     .gradient = GradientTheme::submitButton()});
    settle();
    look("account-face-id-sheet");
}

TEST_P(AccountLooks, WithoutTheOwnCode) {
    backend().refuse("GENERATE_QR", "028", "Hệ thống đang bận");
    openRoute(Route::MY_QR_CODE);
    look("account-my-qr-failed");
    top().onRightButtonPress();
    settle();
    look("account-my-qr-explained");
}

TEST_P(AccountLooks, UnderReviewAtAPartner) {
    tenant = "AELTRO_APP";
    backend().setUser(User::UnderReview);
    start(RouteExport::HOME); // which loads the state
    openRoute(Route::ACCOUNT_MANAGER);
    look("account-under-review");
    EXPECT_TRUE(shows(String::cho_dinh_danh()) && outlet("goKycView")->isHidden());
}

TEST_P(AccountLooks, NotVerified) {
    backend().setUser(User::New);
    openRoute(Route::ACCOUNT_MANAGER);
    look("account-not-verified");
    tapAndSettle(MultiLangueString::text("Xác thực ngay"));
    look("account-need-identity");
}

}
