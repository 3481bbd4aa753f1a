#include "Backend/Services/AccountService.h"
#include "Devices/StandInSensor.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/Devices/QRCode.h"
#include "Platform/Devices/UIPasteboard.h"
#include "Platform/UIKit/UISwitch.h"
#include "Support/FakePhotoLibrary.h"
#include "Support/LooksTest.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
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
    bool isFaceIdOn() { return dynamic_cast<UISwitch&>(*outlet("switchFaceId")).isOn(); }
    static QString password() {
        return backend().with<AccountService>([](auto& account) { return account.password; });
    }
};

TEST_F(AccountTest, LeavingAsksFirstAndCompletesTheFlow) {
    openAccountTab();
    tapOutlet("logoutMenu");
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "AccountViewController");
    tapOutlet("logoutMenu");
    tapAndSettle("Đồng ý");
    wait(3);
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, true, false, false"});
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
    auto& page = dynamic_cast<BaseViewController&>(*getTopViewController());
    page.onCloseController({{"popTopHome", false}, {"openCashIn", true}});
    settle();
    EXPECT_EQ(topScreen(), "AccountViewController");
    backend().refuse("GET_LIST_LINK_BANK_CARD", "500");
    page.onCloseController({{"openCashIn", true}});
    settle();
    EXPECT_EQ(topScreen(), "TopupViewController");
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

TEST_F(AccountTest, AForgottenPasswordIsReplacedAfterAnOtp) {
    openRoute(Route::CHANGE_PASSWORD);
    tapAndSettle("Quên mật khẩu");
    enter("123456");
    tapAndSettle("Tiếp tục");
    enter("new456");
    enter("new456");
    EXPECT_TRUE(shows("Tạo mật khẩu thành công"));
    EXPECT_EQ(password(), "new456");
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
    openAccountTab();
    look("account", {"#4dd077", "#b8b6be", "a picture is missing"}); // given colours; initials in place of the picture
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
}

TEST_P(AccountLooks, NotVerified) {
    backend().setUser(User::New);
    openRoute(Route::ACCOUNT_MANAGER);
    look("account-not-verified");
    EXPECT_TRUE(outlet("viewInfo")->isHidden());
    tapAndSettle(String::text("Xác thực ngay"));
    look("account-need-identity");
}

}
