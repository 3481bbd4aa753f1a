/*
 * Drives the visa photo screen the way a user would: photos are added through the camera, opened,
 * removed and sent, while the backend's answer to KYC_CAPTURE_VISA is varied. The fixture opens
 * the screen in its constructor, so each test starts with no photos. Results are read in three
 * places: the text on the screen, the body of the request, and the reports that the flow hands to
 * its host. Since reports pile up within a test, one that has been checked must be taken out
 * before the next is read at index 0.
 */
#include "Cores/Networking/AppError.h"
#include "Features/Identity/IdentityTest.h"
#include "Features/Identity/KycSubmitState.h"
#include "Platform/UIKit/UICollectionView.h"
#include "Platform/UIKit/UIImageView.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIImage+Base64.h"

#include <QRegularExpression>

namespace {

class KycVisaPhotosViewControllerTest : public IdentityTest {
protected:
    KycVisaPhotosViewControllerTest() { openRoute(Route::PHOTO_VISA); }

    UICollectionView& grid() { return dynamic_cast<UICollectionView&>(*outlet("photoCollection")); }
    // The tile's parts are looked up by outlet name, and a name that the tile doesn't have gives
    // null.
    UIView* inTile(qsizetype item, const char* name) {
        for (const auto* part : grid().cellForItem(item)->outlets())
            if (!std::strcmp(part->name, name)) return dynamic_cast<UIView*>(part->object().get());
        return nullptr;
    }
    // The first subview of submitView carries the enabled state, so that is read and not
    // submitView itself.
    bool canSend() { return outlet("submitView")->subviews().at(0)->isUserInteractionEnabled(); }
};

TEST_F(KycVisaPhotosViewControllerTest, SendsThePhotosThatAreLeft) {
    EXPECT_FALSE(canSend());
    addVisaPhoto();
    addVisaPhoto();
    // The image is copied before the first photo goes, because removal moves this one from index 1
    // to 0.
    const auto second = *dynamic_cast<UIImageView*>(inTile(1, "imageChosen"))->image();
    tap(inTile(1, "imageChosen"));
    settle();
    EXPECT_TRUE(shows("2/2"));
    tapOutlet("closeFullImgView");
    tap(inTile(0, "removeImgButton"));
    EXPECT_TRUE(shows("Hình ảnh đính kèm (1/5)"));
    tapOutlet("submitView");

    const auto visas = *JSON::decode<QMap<QString, QString>>(backend().requests("KYC_CAPTURE_VISA").at(0).body);
    ASSERT_EQ(visas.size(), 1);
    // The name is img_, some text, an underscore, exactly 17 digits and .jpeg.
    EXPECT_TRUE(visas.firstKey().contains(QRegularExpression(R"(^img_.+_\d{17}\.jpeg$)")));
    EXPECT_TRUE(visas.first() == convertImageToBase64(second));
    EXPECT_EQ(value<KycSubmitState>(reports.value(0), "finish_visa").value().kind, KycSubmitState::DangXacThuc);
}

TEST_F(KycVisaPhotosViewControllerTest, TakesFivePhotosAtMost) {
    for (int photo = 0; photo < 5; ++photo) addVisaPhoto();
    EXPECT_TRUE(shows("(5/5)"));
    EXPECT_EQ(grid().visibleItems().size(), 5);
}

TEST_F(KycVisaPhotosViewControllerTest, LeavingTheCameraDropsThePhotoThatWaits) {
    tapOutlet("addPhotoView");
    shoot();
    // The shot was never accepted, so leaving the camera must keep the count at 0 and sending
    // disabled.
    tapOutlet("buttonBack");
    EXPECT_TRUE(shows("(0/5)"));
    EXPECT_FALSE(canSend());
    back();
    EXPECT_EQ(value<bool>(reports.value(0), "popTopHome"), true);
}

TEST_F(KycVisaPhotosViewControllerTest, WithoutAVerdictThePhotosStayBehindOneAlert) {
    addVisaPhoto();
    setOnline(false);
    tapOutlet("submitView");
    tapButton("Đóng");
    EXPECT_EQ(topScreen(), "KycVisaPhotosViewController");

    setOnline(true);
    backend().refuse("KYC_CAPTURE_VISA", "500", "Hệ thống bận");
    tapOutlet("submitView");
    EXPECT_TRUE(shows("Hệ thống bận"));
    tapButton("Đóng");
    EXPECT_EQ(topScreen(), "KycVisaPhotosViewController");

    backend().answer("KYC_CAPTURE_VISA", {.status = 401});
    tapOutlet("submitView");
    EXPECT_EQ(topScreen(), "KycVisaPhotosViewController");
    // Emptying reports here lets the refusal below be read at index 0 again.
    EXPECT_TRUE(std::exchange(reports, {}).value(0).contains("popTopHomeTokenExprire"));

    // Unlike code 500 above, which only shows an alert, code 071 is a verdict and goes to the host
    // as finish_visa_error.
    backend().refuse("KYC_CAPTURE_VISA", "071", "Thị thực hết hạn");
    tapOutlet("submitView");
    EXPECT_EQ(value<AppError>(reports.value(0), "finish_visa_error").value().errMessage, "Thị thực hết hạn");
}

TEST_F(KycVisaPhotosViewControllerTest, BothButtonsOfARefusedCameraLeadBackToThePhotos) {
    addVisaPhoto();
    setPermission(CameraPermission::Status::denied);
    for (const auto* button : {"closeButton", "settingsBox"}) {
        tapOutlet("addPhotoView");
        settle();
        tapButton("Để sau");
        tapOutlet(button);
        EXPECT_FALSE(shows("Mở cài đặt"));
        EXPECT_TRUE(outlet("cameraView")->isHidden());
        EXPECT_TRUE(canSend());
    }
}

}
