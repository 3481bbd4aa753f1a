/*
 * Runs the capture screen from taking a photo to the report that it hands to its opener. Cameras
 * are replaced through AVCaptureDevice::find or FakeCamera, whose pictures come when the test
 * calls show, and the back end's answers are changed by operation name. The results are read from
 * the first entry of reports, under a step such as "finish_cmnd" or "finish_selfie". Many checks
 * depend on time, so tap, which does not settle, and tapOutlet, which does, can't be exchanged
 * freely.
 */
#include "Features/Identity/Capture/EKycViewController.h"

#include "Features/Identity/IdentityTest.h"
#include "Support/FakeCamera.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Texts/String+Texts.h"

#include <QDir>

namespace {

QImage plain(const QColor& color, const QSize& size = {750, 1624}) {
    QImage picture(size, QImage::Format_RGB32);
    picture.fill(color);
    return picture;
}

class EKycViewControllerTest : public IdentityTest {
protected:
    // The cast to a reference throws when another screen is on top, so a wrong screen fails the
    // test here.
    static EKycViewController& screen() { return dynamic_cast<EKycViewController&>(*getTopViewController()); }
    // Looks up the step in the first report and then the key in that step. Without a report,
    // reports.value(0) gives an empty dictionary, and the lookup fails at value() instead of
    // reading out of range.
    template <class T> T reported(const QString& step, const QString& key) {
        return value<T>(value<Dictionary>(reports.value(0), step).value(), key).value();
    }
    // The live picture is the lowest sublayer of the camera view, so this relies on the order of
    // the layers.
    bool showsLivePicture() { return !outlet("cameraFullScreenView")->layer().sublayers().at(0)->isHidden(); }
};

TEST_F(EKycViewControllerTest, ADocumentIsKeptCroppedAndIsThePhotoThatWasShownLast) {
    const auto camera = FakeCamera::plugIn({750, 1624}); // two pixels to a point
    openRoute(Route::EKYC, CMND_END);
    // A plain tap keeps the photo under way, which the second capture below needs.
    tap(outlet("buttonCaptureView"));
    camera->show(plain(Qt::black));
    screen().onKycCapture(); // before the first photo has come
    camera->show(plain(Qt::black));
    settle();
    // Two captures and two pictures still leave one photo on the screen.
    EXPECT_EQ(outlet("availableFrameView")->subviews().size(), 1);
    tapButton("Chụp lại");
    EXPECT_TRUE(showsLivePicture());
    // The second photo is white and the first was black, so the colour of the reported pixels
    // tells which one was kept.
    shoot();
    camera->show(plain(Qt::white));
    settle();
    tapButton("Tiếp tục");

    const auto photo = reported<UIImage>("finish_cmnd", "back").pixels();
    EXPECT_EQ(photo.pixelColor(5, 5), QColor(Qt::white));
    EXPECT_EQ(photo.width(), 750); // the margin ends at the picture's edge
    // 2 * 180 + 500 makes 860 of the picture's 1624 rows; one pixel either way is left for
    // rounding.
    EXPECT_NEAR(photo.height(), 2 * 180 + 500, 1);
    // The camera's callback is empty once the screen has finished with it.
    EXPECT_FALSE(camera->show);
}

TEST_F(EKycViewControllerTest, AnUnusablePhotoLeavesTheLivePicture) {
    // No device is found at all, so the photo can't be used and the message comes without a wait.
    AVCaptureDevice::find = [](auto) { return nullptr; };
    openRoute(Route::EKYC, PASSPORT);
    shoot();
    EXPECT_TRUE(shows("Không thể sử dụng ảnh này"));
    EXPECT_TRUE(showsLivePicture());
}

// As when another program holds the camera.
TEST_F(EKycViewControllerTest, ACameraWithoutAPictureSaysSoAndStartsAnew) {
    const auto camera = FakeCamera::plugIn();
    openRoute(Route::EKYC, PASSPORT);
    shoot();
    // No picture has come yet, but the screen still waits for one; the message appears within the
    // next ten seconds.
    EXPECT_FALSE(shows("Không thể sử dụng ảnh này"));
    wait(10);
    EXPECT_TRUE(shows("Không thể sử dụng ảnh này"));
    EXPECT_TRUE(showsLivePicture());

    tapOutlet("btnClose");
    shoot();
    // A failure told by the camera ends the wait at once. After it the next shot works as usual,
    // so neither kind of failure leaves the screen stuck.
    camera->didFail();
    settle();
    EXPECT_TRUE(shows("Không thể sử dụng ảnh này"));
    tapOutlet("btnClose");
    shoot();
    camera->show(plain(Qt::white));
    settle();
    EXPECT_TRUE(shows("Chụp lại"));
}

TEST_F(EKycViewControllerTest, BackWhileAPhotoIsUnderWayTellsNobody) {
    openRoute(Route::EKYC, PASSPORT);
    // shoot() would settle and let the photo finish; a plain tap leaves it pending when the back
    // button comes.
    tap(outlet("buttonCaptureView"));
    tapOutlet("buttonBack");
    EXPECT_EQ(topScreen(), "");
    EXPECT_TRUE(reports.isEmpty());
}

TEST_F(EKycViewControllerTest, ASelfieIsSentWholeAndTheScreenIsCoveredWhileTheDocumentIsRead) {
    openRoute(Route::EKYC, SELFIE);
    sendSelfie();
    const auto selfie = QImage::fromData(backend().requests("KYC_CAPTURE_SELFIE").at(0).parts["selfie"].data);
    EXPECT_EQ(selfie.size(), QSize(1080, 1920));
    // The selfie is already sent and the cover lies over the button, so this tap must not send it
    // again.
    tapOutlet("buttonSubmit");
    EXPECT_EQ(sent("KYC_CAPTURE_SELFIE"), 1);
    // The queries are spaced out: none in these three seconds, two after seven more.
    wait(3);
    EXPECT_EQ(sent("KYC_STATUS"), 0);
    wait(7);
    EXPECT_EQ(sent("KYC_STATUS"), 2);
    EXPECT_EQ(reported<KycInformationData>("finish_selfie", "kycData").name, "NGUYỄN VĂN AN");
}

// The selfie's answer already holds KYC_OK instead of a state of reading. The test has no wait, so
// the status query has to follow directly, and the verdict is reported under "finish_visa".
TEST_F(EKycViewControllerTest, AVerdictInPlaceOfTheDataIsAskedForAtOnceAndReported) {
    backend().change("KYC_CAPTURE_SELFIE", R"({"resData":{"status":"KYC_OK"}})");
    backend().change("KYC_STATUS", R"({"resData":{"status":"KYC_OK"}})");
    openRoute(Route::EKYC, SELFIE);
    sendSelfie();
    EXPECT_EQ(value<KycSubmitState>(reports.value(0), "finish_visa").value().kind, KycSubmitState::DinhDanhThanhCong);
}

TEST_F(EKycViewControllerTest, AnAcceptanceThatCannotBeReadIsFollowedByAQuery) {
    // The code says success but there is no resData to read a status from, so the outcome comes
    // from KYC_STATUS.
    backend().answer("KYC_CAPTURE_SELFIE", {R"({"resCode":"000"})"});
    backend().change("KYC_STATUS", R"({"resData":{"status":"REVIEW"}})");
    openRoute(Route::EKYC, SELFIE);
    sendSelfie();
    EXPECT_EQ(value<KycSubmitState>(reports.value(0), "finish_visa").value().kind, KycSubmitState::DangXacThuc);
}

TEST_F(EKycViewControllerTest, WithoutANetworkTheSelfieStaysAndAWaitEndsWithTheScreen) {
    openRoute(Route::EKYC, SELFIE);
    setOnline(false);
    sendSelfie();
    tapButton("Đóng");
    setOnline(true);
    // The selfie is sent again without a new photo. The attempt without a network didn't reach the
    // back end, so one request is counted.
    tapOutlet("buttonSubmit");
    EXPECT_EQ(sent("KYC_CAPTURE_SELFIE"), 1);

    // Holding the screen keeps it alive after it has closed. Otherwise the missing queries could
    // be due to its destruction and not to the ended wait.
    const auto kept = shared(&screen());
    kept->exitSDK();
    wait(6);
    EXPECT_EQ(sent("KYC_STATUS"), 0);
}

TEST_F(EKycViewControllerTest, WithoutASelfieTheSheetLeadsBackToTheCamera) {
    openRoute(Route::EKYC, SELFIE);
    screen().onKycPressUse();
    settle();
    tapButton("Chụp lại");
    EXPECT_EQ(topScreen(), "EKycViewController");
    EXPECT_EQ(sent("KYC_CAPTURE_SELFIE"), 0);
}

TEST_F(EKycViewControllerTest, ARefusedCameraKeepsItsWayOut) {
    setPermission(CameraPermission::Status::denied);
    openRoute(Route::EKYC, PASSPORT);
    settle();
    tapButton(StringVi::confirm_title);
    tapButton("Mở cài đặt");
    tapOutlet("closeButton");
    EXPECT_EQ(topScreen(), "");
}

TEST_F(EKycViewControllerTest, TheLivenessCheckBringsTheSelfieInPlaceOfTheCamera) {
    const QDir pictures(EKycViewController::livenessFolder());
    pictures.mkpath(".");
    // A picture from an earlier check must be gone after the start, so it has to exist first.
    ASSERT_TRUE(plain(Qt::gray).save(pictures.filePath("old.png")));
    ZPay::shared()->isUsingLivenessCheck = true;
    openRoute(Route::EKYC, SELFIE);
    wait(1);
    EXPECT_FALSE(outlet("buttonCaptureView"));
    EXPECT_TRUE(pictures.isEmpty());

    // Saved after the folder was emptied, or the screen would have deleted it before the result
    // names it.
    const auto path = pictures.filePath("face.png");
    plain(Qt::gray).save(path);
    screen().onLivenessResult({"OK", "T1", {{"selfieImage", path}}});
    wait(2);
    const auto parts = backend().requests("KYC_CAPTURE_SELFIE").value(0).parts;
    EXPECT_EQ(parts["transactionId"].data, "T1");
    EXPECT_TRUE(parts["data"].data.contains("face.png"));
}

TEST_F(EKycViewControllerTest, AFailedLivenessCheckCanBeRepeatedOrLeft) {
    ZPay::shared()->isUsingLivenessCheck = true;
    openRoute(Route::EKYC, SELFIE);
    // The first round goes back into the check and the second leaves. That the screen is covered
    // again in the second round shows that the repeat really started.
    for (const bool repeats : {true, false}) {
        wait(1);
        EXPECT_TRUE(isCovered());
        screen().onLivenessResult({"FAILED"});
        wait(3);
        EXPECT_TRUE(shows("Không thể sử dụng ảnh này"));
        tapOutlet("btnClose");
        tapOutlet(repeats ? "retakeBox" : "backView");
    }
    EXPECT_EQ(topScreen(), "");
}

}
