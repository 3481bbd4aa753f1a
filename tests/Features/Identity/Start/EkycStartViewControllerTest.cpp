#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Identity/IdentityTest.h"
#include "Support/BankPage.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class EkycStartViewControllerTest : public IdentityTest {
protected:
    static BaseViewController& top() { return dynamic_cast<BaseViewController&>(*getTopViewController()); }
    // The button counts as enabled when the first view inside its box takes touches.
    bool canVerify() { return outlet("buttonButtonBox")->subviews().at(0)->isUserInteractionEnabled(); }
    QMap<QString, QString> confirmed() {
        return *JSON::decode<QMap<QString, QString>>(backend().requests("KYC_UPDATE_PROFILE").last().body);
    }
    // The payment route first shows a screen whose submitBox leads on to the verification. A
    // failed assertion leaves this helper only; the calling test goes on.
    void startInQRFlow() {
        start(RouteExport::QR_PAYMENT);
        settle();
        tapOutlet("submitBox");
        settle();
        ASSERT_EQ(topScreen(), "EkycStartViewController");
    }

    // What the host hears when the user leaves: one message. An expired token gives the same one
    // with the fifth value true.
    const QStringList leftOnce{"false, 2, false, false, false, false"};
};

TEST_F(EkycStartViewControllerTest, ACardIsVerifiedInTheQRFlowAndTheHostHearsOnce) {
    startInQRFlow();
    walkToForm();
    const auto parts = backend().requests("KYC_CAPTURE_ID").at(0).parts;
    EXPECT_EQ(parts["idType"].data, "CCCD_CMND");
    // Equal data would mean that one side was sent twice.
    EXPECT_NE(parts["idFront"].data, parts["idBack"].data);

    confirmWithLastDigit("1");
    // What goes out differs from what the form shows: the gender is MALE again, not Nam, and the
    // number ends in 121 after the exchanged digit.
    EXPECT_EQ(confirmed(), (QMap<QString, QString>{{"fullName", "NGUYỄN VĂN AN"},
                                                   {"birthDay", "01/02/1990"},
                                                   {"gender", "MALE"},
                                                   {"idNumber", "001090000121"},
                                                   {"idIssueDate", "05/06/2021"},
                                                   {"idIssuePlace", "Cục Cảnh sát QLHC về TTXH"},
                                                   {"address", "12 Lê Lợi, Quận 1, TP. Hồ Chí Minh"},
                                                   {"nationality", "VIỆT NAM"}}));
    EXPECT_TRUE(shows("Xác thực thành công"));
    tapButton("Trang chủ");
    EXPECT_EQ(hostHeard, leftOnce);
    EXPECT_EQ(topScreen(), "");
}

TEST_F(EkycStartViewControllerTest, InTheQRFlowABankIsLinkedOverTheSuccessAndTheScannerOpens) {
    startInQRFlow();
    walkToForm();
    confirmWithLastDigit("1");
    tapButton("Liên kết tài khoản ngân hàng");
    // The list of banks lies over the success view, so going back uncovers it instead of ending
    // the flow.
    back();
    EXPECT_TRUE(shows("Xác thực thành công"));

    tapButton("Liên kết tài khoản ngân hàng");
    tapAndSettle("Hạ Long");
    // A new PIN is entered and then repeated.
    for (int entry = 0; entry < 2; ++entry) type("246810"); // the first PIN
    wait(3);
    pressOnBankPage(*this, "confirm");
    wait(5);
    settle();
    EXPECT_EQ(topScreen(), "QRViewController");
    // The payment goes on with the scanner, so the host must not have been told of an end yet.
    EXPECT_EQ(hostHeard, QStringList());
}

TEST_F(EkycStartViewControllerTest, ATokenThatExpiresAtAnyStepEndsTheFlow) {
    for (const auto* step : {"KYC_CAPTURE_ID", "KYC_CAPTURE_SELFIE", "KYC_STATUS"}) {
        SCOPED_TRACE(step);
        hostHeard.clear();
        backend().setUser(User::New);
        startInQRFlow();
        // step is a plain character pointer; the QString makes this a comparison of texts and not
        // of addresses.
        if (step == QString("KYC_CAPTURE_ID")) backend().refuse(step, "401");
        sendDocument();
        if (step == QString("KYC_CAPTURE_SELFIE")) backend().answer(step, {.status = 401});
        // After a refusal of the document the capture screen for the selfie doesn't open, and
        // sendSelfie would look for buttons that aren't there.
        if (topScreen() == "EKycViewController") sendSelfie();
        // The token expires after the selfie was accepted, so the waiting status queries are the
        // first to meet it.
        if (step == QString("KYC_STATUS")) backend().expire("token");
        wait(15);
        EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, true, false"});
        // Takes back the refusals and the expiry, or they would spoil the next round.
        backend().reset();
    }
}

TEST_F(EkycStartViewControllerTest, InTheHomeFlowItClosesForTheBankAndStillPassesTheResultOn) {
    openRoute(Route::START_KYC, PASSPORT);
    walkToForm();
    confirmWithLastDigit("1");
    tapButton("Liên kết tài khoản ngân hàng");
    settle();
    // The bank screen is presented by the root itself, which shows that the start screen has
    // closed and isn't waiting underneath.
    EXPECT_EQ(top().presentingViewController(), window->rootViewController().get());
    // Plays the end of the linking. The result has to reach the home screen's report although the
    // start screen is gone.
    top().onCloseController({{"linkBankSuccess", true}});
    settle();
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<bool>(reports[0], "linkBankSuccess"), true);
}

TEST_F(EkycStartViewControllerTest, AForeignPassportGoesThroughTheVisaToTheReview) {
    openRoute(Route::START_KYC, PASSPORT);
    walkToForm();
    // A passport has one photo, so the request must not carry a second part.
    EXPECT_FALSE(backend().requests("KYC_CAPTURE_ID").at(0).parts.contains("idBack"));
    // The digit 3 makes the back end answer with a foreign passport that needs a visa, which leads
    // to the visa photos.
    confirmWithLastDigit("3");
    EXPECT_EQ(confirmed()["nationality"], "CANADA");
    addVisaPhoto();
    tapOutlet("submitView");
    EXPECT_TRUE(shows("Tài khoản đang chờ xác thực"));
    tapButton("Trang chủ");
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<bool>(reports[0], "popTopHome"), true);
}

TEST_F(EkycStartViewControllerTest, VerifyingAgainDropsThePhotosAndKeepsTheDocument) {
    openRoute(Route::START_KYC, PASSPORT);
    walkToForm();
    // The digit 4 gets the form refused. Starting over returns to the passport page, not to the
    // card, but with its photo removed.
    confirmWithLastDigit("4");
    EXPECT_TRUE(shows("Số giấy tờ đã được dùng cho một ví khác"));
    tapButton("Xác thực lại");
    EXPECT_TRUE(shows("Ảnh hộ chiếu"));
    EXPECT_TRUE(outlet("imgTakePassport")->isHidden());
    EXPECT_FALSE(canVerify());
}

TEST_F(EkycStartViewControllerTest, OnlyAWholeDocumentIsSent) {
    openRoute(Route::START_KYC);
    photograph("imgCmndFront");
    EXPECT_FALSE(canVerify());
    photograph("imgCmndBack");
    EXPECT_TRUE(canVerify());
    // The card's two photos don't count for the passport, so the tap below sends nothing.
    tapButton("Hộ chiếu");
    tapOutlet("buttonButtonBox");
    EXPECT_EQ(sent("KYC_CAPTURE_ID"), 0);
}

TEST_F(EkycStartViewControllerTest, TwoQuickTapsCountOnce) {
    // The point is worked out once, before the first touch, so the second touch hits the same spot
    // even if another screen has begun to appear there. The touches are 0.1 seconds apart and
    // nothing settles between them.
    const auto tapTwice = [&](const char* name) {
        const auto point = outlet(name)->convert(outlet(name)->bounds().center(), nullptr);
        for (int tap = 0; tap < 2; ++tap) {
            window->touchBegan(point);
            window->touchEnded(point);
            advance(0.1);
        }
        settle();
    };
    openRoute(Route::START_KYC, PASSPORT);
    for (const auto* name : {"imgPassport", "buttonCaptureView"}) tapTwice(name);
    tapOutlet("buttonSubmit");
    for (const auto* name : {"buttonButtonBox", "buttonCaptureView", "buttonSubmit"}) tapTwice(name);
    wait(11);
    // Sets a number that is easy to recognise, which the profile must hold after the next sign-in.
    field("cmndView").setText("AB1");
    for (const auto* name : {"submitButton", "btnHome"}) tapTwice(name);
    for (const auto* name : {"KYC_CAPTURE_ID", "KYC_CAPTURE_SELFIE", "KYC_UPDATE_PROFILE"}) EXPECT_EQ(sent(name), 1);
    // The doubled tap on the home button also closes the flow only once.
    EXPECT_EQ(reports.size(), 1);

    signIn();
    EXPECT_EQ(ZPay::shared()->userProfile->kycInfo.value().idNumber, "AB1");
}

TEST_F(EkycStartViewControllerTest, TheCinemaTakesNoPassport) {
    // For this tenant the requested passport is overruled and the card is shown.
    tenant = "PELTOPAY";
    openRoute(Route::START_KYC, PASSPORT);
    EXPECT_FALSE(shows("Hộ chiếu"));
    EXPECT_TRUE(shows("Mặt trước CMND/CCCD"));
}

TEST_F(EkycStartViewControllerTest, RefusedPhotosAndAnEndlessExtractionEndOnTheFailure) {
    openRoute(Route::START_KYC, PASSPORT);
    backend().change("KYC_STATUS", R"({"resData":{"status":"WAITING_EXTRAC_DATA"}})");
    sendDocument();
    sendSelfie();
    wait(40);
    // The status stays at reading for good, so the queries have to stop by themselves; after five
    // the failure is shown.
    EXPECT_EQ(sent("KYC_STATUS"), 5);
    EXPECT_TRUE(shows(StringVi::defaultApiErrorDesc));

    tapButton("Xác thực lại");
    // This refusal brings its own text, which is shown in place of the general one.
    backend().refuse("KYC_CAPTURE_ID", "071", "Ảnh bị mờ");
    sendDocument();
    EXPECT_TRUE(shows("Ảnh bị mờ"));
}

TEST_F(EkycStartViewControllerTest, WithoutANetworkTheFormStaysAndATimeOutIsNoRejection) {
    openRoute(Route::START_KYC, PASSPORT);
    walkToForm();
    setOnline(false);
    confirmWithLastDigit("7");
    tapButton("Đóng");
    // The typed number is still there after the message, so the same form can be sent again.
    EXPECT_TRUE(field("cmndView").text().endsWith('7'));

    setOnline(true);
    // The connection breaks off during the request. Whether the back end took the data is unknown,
    // so the result speaks of the connection and not of a rejection.
    backend().answer("KYC_UPDATE_PROFILE", {.isCut = true});
    tapOutlet("submitButton");
    EXPECT_EQ(topScreen(), "EkycStartViewController");
    EXPECT_TRUE(shows("Kết nối không ổn định"));
}

TEST_F(EkycStartViewControllerTest, AReportThatSaysNotToGoHomeIsDroppedWhole) {
    openRoute(Route::START_KYC);
    const auto before = texts();
    // The report also holds a finished selfie, which would move the flow on; popTopHome being
    // false outweighs it and the screen stays as it was.
    top().onCloseController({{"popTopHome", false}, {"finish_selfie", Dictionary()}});
    settle();
    EXPECT_EQ(texts(), before);
}

TEST_F(EkycStartViewControllerTest, TheSystemIsAskedForTheCameraAtOnce) {
    setPermission(CameraPermission::Status::notDetermined);
    CameraPermission::request = [this](auto answer) {
        // The status changes before the answer is given, so a screen that reads it again on the
        // answer finds the permission granted.
        setPermission(CameraPermission::Status::authorized);
        answer(true);
    };
    openRoute(Route::START_KYC);
    tapOutlet("imgCmndFront");
    EXPECT_EQ(topScreen(), "EKycViewController");
}

TEST_F(EkycStartViewControllerTest, InTheQRFlowEveryWayOutAnswersTheHostOnce) {
    startInQRFlow();
    back();
    // Emptying the list here lets the second way out be compared on its own with a single message.
    EXPECT_EQ(std::exchange(hostHeard, {}), leftOnce);

    setPermission(CameraPermission::Status::denied);
    startInQRFlow();
    tapOutlet("imgCmndFront");
    tapButton("Mở cài đặt");
    // Opening the settings doesn't end the flow. The next tap meets the refusal again, and closing
    // it is the way out that the host hears of.
    tapOutlet("imgCmndFront");
    tapOutlet("closeButton");
    EXPECT_EQ(hostHeard, leftOnce);
}

}
