/*
 * Walks through the identity screens in both languages and calls look with a name at each stop.
 * Each test is one continuous walk, so a stop depends on the taps before it, and leaving one out
 * changes the pictures that follow. States that a normal walk doesn't reach are forced through the
 * camera hooks, the permission or a failed liveness result.
 */
#include "Features/Identity/Camera/ImagePreviewView.h"
#include "Features/Identity/Capture/EKycViewController.h"
#include "Features/Identity/IdentityTest.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"

namespace {

using IdentityLooks = LooksTest<IdentityTest>;
IN_BOTH_LANGUAGES(IdentityLooks);

TEST_P(IdentityLooks, Card) {
    openRoute(Route::START_KYC);
    look("identity-start");
    tapOutlet("imgCmndFront");
    look("identity-camera");
    shoot();
    look("identity-still");
    tapOutlet("buttonSubmit");
    photograph("imgCmndBack");
    look("identity-start-photos");
    tapOutlet("buttonButtonBox");
    look("identity-selfie");
    shoot();
    look("identity-selfie-still");
    tapOutlet("buttonSubmit");
    // The document's data arrives by status queries after the selfie, so the form needs this time
    // to appear.
    wait(11);
    look("identity-form");

    // Emptied fields bring out their error texts, and the "c" below opens the suggestions for the
    // place, so one picture covers both.
    for (const auto* name : {"birthdayView", "genderView", "placeView"}) field(name).setText("");
    field("placeView").becomeFirstResponder();
    type("c");
    const QStringList closedButton{"in #797284"};
    look("identity-form-errors", closedButton);
    tapOutlet("imagePickDateBirthDay");
    look("identity-form-picker", closedButton);
}

TEST_P(IdentityLooks, Visa) {
    openRoute(Route::PHOTO_VISA);
    for (int photo = 0; photo < 3; ++photo) addVisaPhoto();
    look("identity-visa");
    // With three photos taken the camera can still be opened for another.
    tapOutlet("addPhotoView");
    settle();
    look("identity-visa-camera");
}

TEST_P(IdentityLooks, WithoutACamera) {
    AVCaptureDevice::find = [](auto) { return nullptr; };
    openRoute(Route::START_KYC, PASSPORT);
    tapOutlet("imgPassport");
    shoot();
    look("identity-unusable");
    // The missing camera stays in force; with the permission denied the start screen is stopped
    // before it comes to the camera. The route that opens the capture screen directly shows the
    // refusal in its own way.
    setPermission(CameraPermission::Status::denied);
    openRoute(Route::START_KYC, PASSPORT);
    tapOutlet("imgPassport");
    look("identity-denied");
    openRoute(Route::EKYC, PASSPORT);
    settle();
    look("identity-permission");
}

TEST_P(IdentityLooks, WithoutASelfie) {
    // Looked up at each use, because each openRoute brings a new controller and a stored pointer
    // would go stale.
    const auto screen = [] { return dynamic_cast<EKycViewController*>(getTopViewController()); };
    openRoute(Route::EKYC, SELFIE);
    screen()->onKycPressUse();
    settle();
    look("identity-no-selfie");
    // The sheet has to go before the second route opens its own screen.
    tapOutlet("btnClose");

    ZPay::shared()->isUsingLivenessCheck = true;
    openRoute(Route::EKYC, SELFIE);
    wait(1);
    screen()->onLivenessResult({"FAILED"});
    wait(3);
    // Closing the message uncovers the choice between repeating the check and leaving it.
    tapOutlet("btnClose");
    look("identity-liveness");
}

TEST_P(IdentityLooks, ResultsAndPreview) {
    signIn();
    auto& screen = *open(std::make_shared<UIViewController>())->view();
    for (const QString name :
         {"Processing", "Success", "Rejected", "FailedNetwork", "FailedCMND", "InformationSuccessSelfie"}) {
        // The class name is put together, so "Processing" gives KycProcessingView. Making the
        // object doesn't load its layout, which is why that follows separately.
        const auto view = std::dynamic_pointer_cast<UIView>(ClassRegistry::make("Kyc" + name + "View"));
        LayoutFile::load(*view);
        // The earlier views stay underneath; each new one fills the screen and covers them.
        screen.addSubview(view);
        view->fillSuperview();
        look("identity-result-" + name.toLower());
    }
    ImagePreviewView::shared()->show(UIImage::named("v2_image_pick_front"), {}, screen, nullptr);
    look("identity-preview");
}

}
