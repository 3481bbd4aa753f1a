/*
 * Collects visa photos in a grid, sends them together and closes with the verdict. The screen
 * switches between the grid and a camera inside it: takePhoto opens the camera, while using a
 * picture or dismissing the denial view leads back through showGrid. doSubmitVisa uploads what the
 * grid holds, and visaAnswered either stays on the screen or passes the state on to the one that
 * handles "finish_visa".
 */
#include "Features/Identity/Visa/KycVisaPhotosViewController.h"

#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Identity/Texts.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static const Registered<KycVisaPhotosViewController> registered;

// The names become keys of the upload map, so they must differ: the time runs down to
// milliseconds. Without a profile the id is empty and the name begins with "img__".
static QString newFileName() {
    const auto& profile = ZPay::shared()->userProfile;
    const auto time = getFormattedDate(Date::now(), "yyyyMMddHHmmssSSS");
    return "img_" + (profile ? profile->userID : QString()) + '_' + time + ".jpeg";
}

void KycVisaPhotosViewController::viewDidLoad() {
    KycCameraViewController::viewDidLoad();
    setV2Nav();
    submitButton->addToParent(*submitView, String::tiep_tuc(), weakly(this, [this] { doSubmitVisa(); }));
    photoGrid->onTakePhoto = weakly(this, [this] { takePhoto(); });
    photoGrid->onOpen = weakly(this, [this](qsizetype index) { showFullScreen(index); });
    // Removing the last photo has to disable the submit button again, which showGrid does.
    photoGrid->onRemoved = weakly(this, [this] { showGrid(); });
    showGrid();
}

void KycVisaPhotosViewController::setV2Nav() {
    const auto bar = loadView<NavigationBarView>();
    bar->addToParentView(*naviBox,
                         {.bgColor = "",
                          .color = ZPColor::naviColorText.colorString(),
                          .colorIcon = ZPColor::icon.colorString(),
                          .title = String::visa_photo_title(),
                          .titleFont = UIFont::KoHo_Bold},
                         shared(this));
    bar->showUnderline(false);
    headerView->setStartColor(ZPColor::naviStartGradient.color());
    headerView->setEndColor(ZPColor::naviEndGradient.color());
}

void KycVisaPhotosViewController::onBackPress() {
    ZPay::shared()->flow->exportRouter == RouteExport::QR_PAYMENT ? exitSDK() : popToHome();
}

// --- The grid

void KycVisaPhotosViewController::showGrid() {
    // Also runs when the screen loads, before a camera has been opened.
    closeCamera();
    cameraView->setHidden(true);
    submitButton->disableView(photoGrid->photos().isEmpty());
}

void KycVisaPhotosViewController::showFullScreen(qsizetype index) {
    const auto& photos = photoGrid->photos();
    // The index counts from 0 and the label from 1: index 1 of three photos gives "2/3".
    const auto place = QStringLiteral("%1/%2").arg(index + 1).arg(photos.size());
    WireframeService::openModal(
        ModalServiceType::photoFullScreen{{{"image", photos[index].image}, {"imgIndex", place}}});
}

// --- The camera

void KycVisaPhotosViewController::takePhoto() {
    // Stays disabled while the camera is in use; showGrid enables it again if there are photos.
    submitButton->disableView(true);
    showLoading(true);
    const auto showCamera = [this] {
        cameraView->setHidden(false);
        showLoading(false);
        doRequestCamera([this] { openCamera(*cameraView, KycCameraScreenViewCameraType::VISA); });
    };
    // The camera view is revealed after 0.3 seconds, with the loading sign covering the wait. It
    // is shown before openCamera receives it.
    DispatchQueue::main().asyncAfter(0.3, whileOpen(showCamera));
}

void KycVisaPhotosViewController::onKycPressUse() {
    // Without a picture nothing is added, and the grid simply comes back.
    if (dataImage) photoGrid->add(dataImage->upright(), newFileName());
    showGrid();
}

void KycVisaPhotosViewController::onPressCloseCameraDenied(UIView& mView) {
    mView.removeFromSuperview();
    showGrid();
}

void KycVisaPhotosViewController::onPressRequestCamera(UIView& mView) {
    // The grid is restored before the settings open, so the user returns to it and not to the
    // denial view.
    onPressCloseCameraDenied(mView);
    openAppSetting();
}

// --- Sending

void KycVisaPhotosViewController::doSubmitVisa() {
    QMap<QString, QString> visas;
    // Keyed by name: a second photo under the same name would replace the first.
    for (const auto& photo : photoGrid->photos()) visas.insert(photo.name, photo.base64);
    const auto answered = whileOpen([this](const auto& state, const auto& error) { visaAnswered(state, error); });
    showLoading(true);
    viewModel->doUploadVisa(visas, answered, whileOpen([this] { showLoading(false); }));
}

void KycVisaPhotosViewController::visaAnswered(const KycSubmitState& state, const std::optional<AppError>& error) {
    // No verdict came, so the screen stays open and the grid keeps its photos for another try.
    if (state.kind == KycSubmitState::DinhDanhKhongThanhCongDoMang) {
        // A missing network and an expired token have their own notices.
        if (error && error->errorCode != code_token_expire) showAlertTypeSystem(error->errMessage.value_or(""));
        return;
    }
    // The receiver reads the state and the error under separate keys; without an error the second
    // holds an empty std::any.
    closeAndTell({{"finish_visa", state}, {"finish_visa_error", error ? std::any(*error) : std::any()}});
}
