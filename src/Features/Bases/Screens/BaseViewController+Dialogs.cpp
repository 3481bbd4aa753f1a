#include "Features/Bases/Identity/PopupKycView.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bases/Payment/NapasNote.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/Sheets/InfomationModalView.h"
#include "Features/Bases/Sheets/MaintenanceServiceView.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bases/Sheets/NoticeSheet.h"
#include "Features/Bases/Sheets/PopupFunctionInDevelop.h"
#include "Platform/UIKit/UIApplication.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Encoding.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

void BaseViewController::showAlertTypeSystem(const QString& message, Action callback, const QString& title,
                                             const QString& buttonTitle) {
    if (!hasClosed()) ::showAlertTypeSystem(message, std::move(callback), title, buttonTitle);
}

void BaseViewController::openModal(const ModalData& modalData) {
    WireframeService::openModal(ModalServiceType::commonPopup{modalData, shared(this)});
}

void BaseViewController::openStep(ModalData sheet) {
    sheet.onClose = weakly(this, [this] { onStepClose(); });
    openModal(sheet);
}

void BaseViewController::showToast(const ToastMessageViewData& message) {
    runOnUIThread(this, [this, message] {
        if (!hasClosed()) ToastMessageView::shared()->addToParentView(*view(), message);
    });
}

void BaseViewController::closeVCMissingRequiredData() {
    ToastMessageView::shared()->addToParentView(*view(), {.message = "Lỗi dữ liệu đầu vào"});
    delay(this, 3s, [this] { dismissViewController(); });
}

// --- Notices

std::shared_ptr<InfomationModalView> BaseViewController::showModalInvalidData(const QString& title,
                                                                              const std::optional<QString>& content) {
    const auto notice = loadView<InfomationModalView>();
    notice->initView(title, content);
    openModal({.textSubmitButton = String::dong(), .contentHeight = notice->height, .childView = notice});
    return notice;
}

// Where the host asked for a flow, there is nothing to go back to: the notice closes by itself.
void BaseViewController::showLastNotice(ModalType reason, const std::optional<QString>& title,
                                        const std::optional<QString>& content, bool waits) {
    modalFrom = reason;
    if (const auto shown = lastNotice.lock()) return shown->initView(title, content);
    const auto notice = loadView<InfomationModalView>();
    lastNotice = notice;
    notice->initView(title, content);
    notice->isCounter = !waits && ZPay::shared()->flow->exportRouter != RouteExport::OTHER;
    openModal({.textSubmitButton = notice->isCounter ? String::hoan_thanh() : String::dong(),
               .contentHeight = notice->height,
               .childView = notice});
}

void BaseViewController::showMaintenanceServiceModal() {
    modalFrom = ModalType::maintenaceService;
    openModal(noticeWith<MaintenanceServiceView>(String::trang_chu()));
}

void BaseViewController::showModalFuncBeingDev() { openModal(noticeWith<PopupFunctionInDevelop>(String::dong())); }

void BaseViewController::showModalDemo() {
    auto gradient = GradientTheme::submitButton();
    gradient.textGradientColor = std::exchange(gradient.bgGradientColor, {});
    openModal({.textSubmitButton = String::dinh_danh(),
               .bgColorHex = "6561ec",
               .borderColorHex = "6561ec",
               .contentHeight = 100,
               .childView = loadView<NavigationBarView>(),
               .gradient = gradient});
}

void BaseViewController::showModalNotedNapas(const NapasNote& note, Action onComplete) {
    const auto notice = loadView<InfomationModalView>();
    const QStringList values{delimiter(Config::minNapasLimit()), delimiter(note.needAmount), Config::brandName()};
    notice->initView(String::luu_y(), addTextParam(String::noi_dung_luu_y_giao_dich(), values), note.image);
    notice->viewType = InfoModalViewType::submit;
    notice->onSubmit = std::move(onComplete);
    openStep({.textSubmitButton = note.button, .contentHeight = note.height, .childView = notice});
}

void BaseViewController::showModalAlertV2(const AlertV2ViewData& data) {
    if (!hasClosed()) WireframeService::openModal(ModalServiceType::alertPopup{data});
}

void BaseViewController::showModalBalanceUpdating(Action loadAgain) {
    showModalAlertV2({.image = "img_balance_updating_gray",
                      .title = String::msg_error_balance_updating_title(),
                      .message = String::msg_error_balance_updating(),
                      .textSubmit = String::dong(),
                      .onSubmit = loadAgain,
                      .onClose = loadAgain});
}

void BaseViewController::onModalSubmit() {
    if (modalFrom == ModalType::kyc) modalFrom = ModalType::unknow;
    leaveAfterLastNotice();
}

// --- The identity check

void BaseViewController::showFlowKyc() {
    modalFrom = ModalType::kyc;
    const auto popup = loadView<PopupKycView>();
    // The start page of the check takes the photo that the camera hands over.
    popup->onPressKycType =
        retained(this, [this](auto type) { WireframeService::open(Route::START_KYC, type, shared(this)); });
    openModal({.showSubmit = false,
               .title = "Chọn loại giấy tờ xác thực",
               .contentHeight = popup->height,
               .childView = popup,
               .backViewWidthZero = true});
}

void BaseViewController::nextProcessRequestCameraPermission(KycCameraScreenViewCameraType type) {
    const bool isVisa = type == KycCameraScreenViewCameraType::VISA;
    WireframeService::open(isVisa ? Route::PHOTO_VISA : Route::EKYC, type, shared(this));
}

void BaseViewController::openAppSetting() {
    const URL settings("app-settings:");
    if (UIApplication::shared().canOpenURL(settings)) UIApplication::shared().open(settings);
}
