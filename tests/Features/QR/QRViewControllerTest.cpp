#include "Features/QR/QRTest.h"
#include "Platform/Devices/Reachability.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/StringError.h"

#include <atomic>

namespace {

class QRViewControllerTest : public QRTest {
protected:
    static BaseViewController& top() { return dynamic_cast<BaseViewController&>(*getTopViewController()); }

    // The next screen's class, or the popup's message. Then it is back on the scanner, with a running camera.
    QString outcomeOf(const QString& text) {
        if (topScreen() != "QRViewController") openRoute(Route::PAYMENT);
        scan(text);
        const auto screen = topScreen();
        if (screen != "AlertV2ViewController") {
            back();
            return screen;
        }
        const auto message = dynamic_cast<UILabel&>(*outlet("labelMessageAlert")).text();
        tapAndSettle("Trở về");
        EXPECT_EQ(topScreen(), "");
        return message;
    }
};

TEST_F(QRViewControllerTest, EachSampleLeadsToItsScreen) {
    const std::pair<SampleCode::Kind, QString> cases[]{
        {Shop, "QROrderInformationViewController"},
        {Dynamic, "QRConfirmOrderViewController"},
        {Bill, "QRConfirmOrderViewController"},
        {Gateway, "QRConfirmOrderViewController"},
        {Friend, WireframeService::screenName(Route::TRANSFER_CONTACT_INFO)},
        {BankAccount, "TransferBankInputViewController"},
        {Expired, "Mã QR đã hết hạn"},
    };
    for (const auto& [kind, outcome] : cases) EXPECT_EQ(outcomeOf(textOf(kind)), outcome);
    EXPECT_EQ(outcomeOf("anything else"), "Mã QR không hợp lệ");
}

TEST_F(QRViewControllerTest, TheFirstRuleThatFitsDecides) {
    const QString invalid = "Mã QR không hợp lệ";
    const std::pair<QByteArray, QString> cases[]{
        {R"("issuer": "ZUVELAPAY_VIETQR", "transactionAmount": "5000")", invalid},
        {R"("issuer": "BANK_VIETQR")", "QROrderInformationViewController"},
        {R"("transferAccountInfo": {"unknown": 1})", invalid},
        {R"("type": "1-DYNAMIC")", invalid},
        {R"("transactionAmount": "0")", invalid},
        {R"("type": 7)", invalid},
        {R"("issuer": "VNPAY", "transactionAmount": "5000", "transferAccountInfo": {"customerAccountInfo":
            {"mobileNumber": "0912345678", "accountType": "", "accountNumber": "", "customerName": "B"}})",
         WireframeService::screenName(Route::TRANSFER_CONTACT_INFO)},
    };
    for (const auto& [members, outcome] : cases) {
        backend().change("QRCodeParse91", R"({"resData": {)" + members + "}}");
        EXPECT_EQ(outcomeOf(textOf(Shop)), outcome) << members.toStdString();
    }
}

TEST_F(QRViewControllerTest, ABankCodeFillsInAnAccountThatTheBankKnows) {
    start(RouteExport::QR_PAYMENT);
    scan(BankAccount);
    EXPECT_TRUE(shows("TRAN THI BINH")) << texts().join(" | ").toStdString();
    const auto data = std::any_cast<Dictionary>(top().inputData);
    EXPECT_EQ(value<bool>(data, "showFromApp"), true);
    EXPECT_EQ(value<std::weak_ptr<BaseViewController>>(data, "screen")->lock()->className(), "QRViewController");
}

TEST_F(QRViewControllerTest, ABankCodeIsInvalidWhereTheTenantHasNoBankTransfer) {
    signIn();
    ZPay::shared()->APP_CONFIG = std::nullopt;
    ASSERT_FALSE(Config::showTransferIBFT());
    EXPECT_EQ(outcomeOf(textOf(BankAccount)), "Mã QR không hợp lệ");
}

TEST_F(QRViewControllerTest, TheOwnCodeIsTurnedDownAndTheCameraGoesOn) {
    openRoute(Route::PAYMENT);
    scan(Own);
    EXPECT_TRUE(shows("Bạn không thể chuyển tiền cho chính mình"));
    EXPECT_FALSE(camera);
    tapAndSettle("Đóng");
    EXPECT_TRUE(camera);
}

TEST_F(QRViewControllerTest, ACodeOutsideTheFrameIsNotRead) {
    openRoute(Route::PAYMENT);
    const auto read = std::exchange(QRCode::read, nullptr);
    const auto looks = std::make_shared<std::atomic_int>(0);
    QRCode::read = [=](const QImage& picture) {
        const auto codes = read(picture);
        ++*looks;
        return codes;
    };
    camera->holdUp(QRCode::draw(textOf(Shop))->pixels(), {0.5, 0.15});
    lookUntil([&] { return *looks > 1; });
    EXPECT_TRUE(backend().requests("QRCodeParse91").isEmpty());
    holdUp(textOf(Shop)); // no picture is being read after this
    QRCode::read = read;
}

TEST_F(QRViewControllerTest, APhotoWithoutACodeLeavesANoticeUntilOneWithACode) {
    openRoute(Route::PAYMENT);
    QImage blank(200, 200, QImage::Format_RGB32);
    blank.fill(Qt::white);
    for (const PhotoLibrary::Choice& choice : {PhotoLibrary::Choice{.image = UIImage(blank)}, {.isCancelled = true}}) {
        pickPhoto(choice);
        EXPECT_TRUE(shows("Mã QR không hợp lệ"));
        EXPECT_TRUE(camera);
    }
    pickPhoto({.image = QRCode::draw(textOf(Dynamic))});
    EXPECT_EQ(topScreen(), "QRConfirmOrderViewController");
    EXPECT_EQ(backend().requests("QRCodeParse91").size(), 1);
    EXPECT_FALSE(camera);
    back();
    EXPECT_FALSE(shows("Mã QR không hợp lệ"));
}

TEST_F(QRViewControllerTest, NothingElseOpensWhileAPhotoIsRead) {
    openRoute(Route::PAYMENT);
    std::atomic_bool hasBegun = false, mayEnd = false;
    const auto read = std::exchange(QRCode::read, [&](const QImage&) {
        hasBegun = true;
        mayEnd.wait(false);
        return QStringList{textOf(Shop).left(9), textOf(Shop).mid(9)}; // two codes are joined
    });
    tap(outlet("buttonUserImage"));
    waitUntil([&] {
        advance(0.1);
        return bool(hasBegun);
    });
    advance(1);
    EXPECT_TRUE(isCovered());
    mayEnd = true;
    mayEnd.notify_one();
    settle();
    QRCode::read = read;
    EXPECT_EQ(topScreen(), "QROrderInformationViewController");
}

TEST_F(QRViewControllerTest, WithoutACameraAPhotoStillWorks) {
    AVCaptureDevice::find = [](auto) { return nullptr; };
    openRoute(Route::PAYMENT);
    pickPhoto({.image = QRCode::draw(textOf(Shop))});
    EXPECT_EQ(topScreen(), "QROrderInformationViewController");
}

TEST_F(QRViewControllerTest, ThePaymentCodeIsOnlyAnnounced) {
    openRoute(Route::PAYMENT);
    tapAndSettle("Mã thanh toán");
    EXPECT_TRUE(shows("Tính năng đang phát triển"));
    EXPECT_FALSE(camera);
    tapAndSettle("Đóng");
    EXPECT_TRUE(camera);
}

TEST_F(QRViewControllerTest, EveryWayOutAnswersTheHostOnce) {
    start(RouteExport::QR_PAYMENT);
    tap(outlet("buttonBack"));
    settle();
    EXPECT_FALSE(camera);

    start(RouteExport::QR_PAYMENT);
    top().popToHome(); // as after a withdrawal that began here
    settle();

    CameraPermission::status = [] { return CameraPermission::Status::denied; };
    start(RouteExport::QR_PAYMENT);
    settle();
    tapAndSettle("OK");

    EXPECT_EQ(hostHeard, QStringList(3, nothingDone));
    EXPECT_EQ(topScreen(), "");
}

TEST_F(QRViewControllerTest, WithoutANetworkAGoodCodeCanBeScannedAgain) {
    openRoute(Route::PAYMENT);
    setOnline(false);
    scan(Dynamic);
    setOnline(true);
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "QRViewController") << "one alert";
    scan(Dynamic);
    EXPECT_EQ(topScreen(), "QRConfirmOrderViewController");
}

TEST_F(QRViewControllerTest, OnlyTheBackEndCallsACodeInvalid) {
    const std::pair<Backend::Answer, QString> cases[]{
        {{.isCut = true}, MultiLangueString::text(StringError::code("400", StringError::TypeError::resCode))},
        {{.body = R"({"resCode": "400", "errMessage": "Sai định dạng"})"}, "Sai định dạng"},
        {{.body = R"({"resCode": "000", "resData": []})"}, "Mã QR không hợp lệ"},
    };
    for (const auto& [answer, message] : cases) {
        backend().answer("QRCodeParse91", answer);
        EXPECT_EQ(outcomeOf(textOf(Shop)), message);
    }
}

TEST_F(QRViewControllerTest, ACheckThatWasNotSentOpensNothing) {
    openRoute(Route::PAYMENT);
    Reachability::provider = [] { return backend().requests("QRCodeParse91").isEmpty(); };
    scan(Dynamic);
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "QRViewController");
    EXPECT_TRUE(backend().requests("QRCodeCheck92").isEmpty());
}

TEST_F(QRViewControllerTest, ALateCheckOpensNothingOverAnotherScreen) {
    openRoute(Route::PAYMENT);
    backend().answer("QRCodeCheck92", {.body = R"({"resCode": "000", "resData": {}})", .delay = 0.3});
    holdUp(textOf(Dynamic));
    ASSERT_TRUE(waitUntil([&] { return !backend().requests("QRCodeCheck92").isEmpty(); }));
    top().onTapViewHandler(*outlet("qrCodeView"));
    settle();
    EXPECT_TRUE(shows("Tính năng đang phát triển"));
    EXPECT_TRUE(backend().requests("ZPAY_LIST_SOF_PAYMENT").isEmpty());
}

}
