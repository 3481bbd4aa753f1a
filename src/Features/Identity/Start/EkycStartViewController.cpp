/*
 * Lets the user choose a card or a passport, collects its photos and sends them. The visible boxes
 * are the choice itself: choosePassport sets them, and isPassportChosen reads the answer back from
 * boxPassport. Photos arrive through takeOverPhotos into three caches, from which layoutTakedImage
 * redraws the pictures and the submit button. onPressSubmit hands them to the view model, whose
 * answer goes to catchKycState.
 */
#include "Features/Identity/Start/EkycStartViewController.h"

#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Identity/Texts.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Services/RequestPermission.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

using enum KycCameraScreenViewCameraType;

static const Registered<EkycStartViewController> registered;

static bool isQRFlow() { return ZPay::shared()->flow->exportRouter == RouteExport::QR_PAYMENT; }

static void check(UIImageView& radio, bool isChecked) {
    // The flag is inverted: the unchecked radio is the highlighted one.
    radio.setHighlighted(!isChecked);
    radio.setTintColor(hex2UIColor(isChecked ? "000000" : "B8B6BE"));
}

static void showPhoto(const std::optional<UIImage>& photo, const QString& placeholder, UIImageView& view,
                      UIView& mark) {
    // The mark appears only together with a real photo, never over the placeholder.
    view.setImage(photo ? photo : UIImage::named(placeholder));
    mark.setHidden(!photo);
}

void EkycStartViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(*naviBox, {.title = String::xac_thuc_tai_khoan()}, shared(this));
    for (auto* option : {&checkBoxCmnd, &checkboxHoChieu}) registerTapGesture(**option);
    for (auto* photo : {&imgCmndFront, &imgCmndBack, &imgPassport}) registerTapGesture(**photo);
    buttonSubmit->addToParent(*buttonButtonBox, String::xac_thuc(), weakly(this, [this] { onPressSubmit(); }));

    const bool takesPassports = Config::merchant() != MERCHANT::Pelto;
    const auto chosen = inputAs<KycCameraScreenViewCameraType>();
    checkboxHoChieu->setHidden(!takesPassports);
    // A passport asked for by the input counts only where passports are offered; otherwise, and
    // without input, the card is chosen. This must come before layoutTakedImage, since
    // hasAllPhotos asks which document is chosen.
    choosePassport(takesPassports && chosen && *chosen == PASSPORT);
    layoutTakedImage();
}

// Views are told apart by address, so a tap on one that isn't listed does nothing.
void EkycStartViewController::onTapViewHandler(UIView& mView) {
    if (&mView == checkBoxCmnd.get()) choosePassport(false);
    if (&mView == checkboxHoChieu.get()) choosePassport(true);
    if (&mView == imgCmndFront.get()) openCapture(CMND_FRONT);
    if (&mView == imgCmndBack.get()) openCapture(CMND_END);
    if (&mView == imgPassport.get()) openCapture(PASSPORT);
}

// The caches are left alone, so photos of one document survive a look at the other.
void EkycStartViewController::choosePassport(bool isPassport) {
    check(*radioCmnd, !isPassport);
    check(*radioHoChieu, isPassport);
    boxCmndFront->setHidden(isPassport);
    boxCmndBack->setHidden(isPassport);
    boxPassport->setHidden(!isPassport);
}

// In the host's QR flow nothing lies below to go back to.
void EkycStartViewController::onBackPress() { isQRFlow() ? exitSDK() : BaseViewController::onBackPress(); }

// --- The camera

void EkycStartViewController::openCapture(KycCameraScreenViewCameraType type) {
    // The answer may come later, so it goes through whileOpen. A refusal puts the denial view over
    // the screen instead of opening the camera.
    RequestPermission::shared().requestCameraPermission(whileOpen([this, type](bool isGranted) {
        if (isGranted) return nextProcessRequestCameraPermission(type);
        CameraDeniedView::shared()->addToParentView(*view(), shared(this));
    }));
}

void EkycStartViewController::onPressRequestCamera(UIView& mView) {
    mView.removeFromSuperview();
    openAppSetting();
}

void EkycStartViewController::onPressCloseCameraDenied(UIView& mView) {
    mView.removeFromSuperview();
    // The host's QR flow has no screen below this one, so there the whole SDK closes.
    isQRFlow() ? exitSDK() : dismissViewController();
}

// --- The photos

void EkycStartViewController::takeOverPhotos(const Dictionary& report) {
    const auto card = value<Dictionary>(report, "finish_cmnd");
    const auto passport = value<Dictionary>(report, "finish_passport");
    if (card) {
        // Each side replaces its cached photo only if the report brings it: a report with just
        // "back" leaves cacheFront as it was.
        if (const auto front = value<UIImage>(*card, "front")) cacheFront = front;
        if (const auto back = value<UIImage>(*card, "back")) cacheBack = back;
    }
    if (passport) cachePassport = value<UIImage>(*passport, "passport");
    if (card || passport) layoutTakedImage();
}

void EkycStartViewController::layoutTakedImage() {
    showPhoto(cacheFront, "v2_image_pick_front", *imgCmndFront, *imgTakeCmndFront);
    showPhoto(cacheBack, "v2_image_pick_back", *imgCmndBack, *imgTakeCmndBack);
    showPhoto(cachePassport, "v2_image_pick_front", *imgPassport, *imgTakePassport);
    buttonSubmit->disableView(!hasAllPhotos());
}

bool EkycStartViewController::hasAllPhotos() const {
    // A card needs both sides: with a front and no back the result is false. Photos of the
    // document not chosen don't count.
    return isPassportChosen() ? cachePassport.has_value() : cacheFront && cacheBack;
}

void EkycStartViewController::onPressSubmit() {
    // Checked again here because the optionals are dereferenced below.
    if (!hasAllPhotos()) return;
    const auto& front = isPassportChosen() ? *cachePassport : *cacheFront;
    // The empty back is what makes doTakeId send the document as "PP".
    const auto back = isPassportChosen() ? std::nullopt : cacheBack;
    const auto answered = whileOpen([this](const auto& state, const auto& error) { catchKycState(state, error); });
    showLoading(true);
    viewModel->doTakeId(front, back, answered, whileOpen([this] { showLoading(false); }));
}
