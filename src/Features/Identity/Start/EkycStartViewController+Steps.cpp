/*
 * Moves the start screen from step to step once the document has been sent. Answers of the view
 * model and reports of closed screens meet in catchKycState, which opens a camera, the form or a
 * result. Form and results lie over the screen one at a time, held weakly in `step`, and the
 * former one is removed before the next is added. The buttons of a result end in goHome, retry,
 * linkBank or a support ticket.
 */
#include "Cores/Networking/KitWideError.h"
#include "Features/Identity/Results/KycFailedCMNDView.h"
#include "Features/Identity/Results/KycFailedNetworkView.h"
#include "Features/Identity/Results/KycProcessingView.h"
#include "Features/Identity/Results/KycRejectedView.h"
#include "Features/Identity/Results/KycSuccessView.h"
#include "Features/Identity/Start/EkycStartViewController.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIView+Subviews.h"
#include "Supports/Router/WireframeService.h"
#include "ZuvelaPay.h"

using enum KycSubmitState::Kind;

static bool isHomeFlow() { return ZPay::shared()->flow->exportRouter == RouteExport::HOME; }

template <class Result> std::shared_ptr<Result> EkycStartViewController::showResult() {
    closeStep();
    const auto result = loadView<Result>();
    result->onHome = weakly(this, [this] { goHome(); });
    // The type of the view settles what its confirm button does: KycSuccessView links a bank, the
    // others start over.
    result->onConfirm = weakly(this, [this] { std::is_same_v<Result, KycSuccessView> ? linkBank() : retry(); });
    result->onSupport =
        weakly(this, [this] { WireframeService::open(Route::CREATE_SUPPORT_TICKET, {}, shared(this)); });
    view()->addSubview(result);
    result->fillSuperview();
    step = result;
    return result;
}

void EkycStartViewController::closeStep() {
    // The exchange empties `step` first, and lock gives null for a view already freed, so a second
    // call does nothing.
    if (const auto shown = std::exchange(step, {}).lock()) shown->removeFromSuperview();
}

void EkycStartViewController::catchKycState(const KycSubmitState& state, const std::optional<AppError>& error) {
    if (isLeftToTheKit(error)) return;
    switch (state.kind) {
    case UploadAnhChupCMNDThanhCong:
        openCapture(KycCameraScreenViewCameraType::SELFIE);
        break;
    case GetProfileThanhCong:
        addInformationView(state.data);
        break;
    case NeedVisaCapture:
        closeStep();
        openCapture(KycCameraScreenViewCameraType::VISA);
        break;
    case DangXacThuc:
        showResult<KycProcessingView>();
        break;
    case DinhDanhThanhCong:
        showResult<KycSuccessView>();
        break;
    case DinhDanhKhongThanhCong:
        showResult<KycRejectedView>()->showError(error);
        break;
    case LoiAnhChupCMND:
        showResult<KycFailedCMNDView>()->showError(error);
        break;
    // UploadAnhSelfieThanhCong, DinhDanhKhongThanhCongDoMang and both XacThucThongTin states open
    // nothing here; submitData handles the second of them itself.
    default:
        break;
    }
}

void EkycStartViewController::onCloseController(const Dictionary& data) {
    // Only an explicit false stops here. A report without the key goes on, because an empty
    // optional does not equal false.
    if (value<bool>(data, Report::popTopHome) == false) return;
    // It has made way for the banks, and the home still takes the user for unverified.
    if (hasClosed()) return sendToDelegate(data.isEmpty() ? Dictionary{{Report::popTopHome, true}} : data);
    BaseViewController::onCloseController(data);
    takeOverPhotos(data);
    if (const auto selfie = value<Dictionary>(data, "finish_selfie")) {
        // Data wins over an error: a selfie report with kycData opens the form, and one without it
        // counts as refused photos.
        if (const auto kycData = value<KycInformationData>(*selfie, "kycData")) return addInformationView(*kycData);
        catchKycState({LoiAnhChupCMND}, value<AppError>(*selfie, "error"));
    }
    const auto error = value<AppError>(data, "finish_visa_error");
    if (const auto state = value<KycSubmitState>(data, "finish_visa")) return catchKycState(*state, error);
    // A visa error that comes without a state is shown as refused photos.
    if (error) catchKycState({LoiAnhChupCMND}, error);
}

// --- The form

void EkycStartViewController::addInformationView(const KycInformationData& kycData) {
    closeStep();
    const auto form = KycInformationView::shared();
    form->addToParentView(*view(), kycData, shared(this));
    step = form;
}

void EkycStartViewController::submitData(const KycInformationData& data) {
    const auto answered = whileOpen([this](const KycSubmitState& state, const std::optional<AppError>& error) {
        // Taken out before catchKycState, which would show nothing for it.
        if (state.kind != DinhDanhKhongThanhCongDoMang) return catchKycState(state, error);
        if (error) showResult<KycFailedNetworkView>(); // else nothing was sent, and the form stays
    });
    showLoading(true);
    viewModel->doUpdateProfile(data, answered, whileOpen([this] { showLoading(false); }));
}

// --- The buttons of a result

void EkycStartViewController::goHome() {
    clearSubviews(*view());
    isHomeFlow() ? popToHome() : exitSDK();
}

void EkycStartViewController::retry() {
    closeStep();
    // With the photos gone, layoutTakedImage brings back the placeholders and disables the submit
    // button until new ones are taken.
    cacheFront = cacheBack = cachePassport = std::nullopt;
    layoutTakedImage();
}

void EkycStartViewController::linkBank() {
    const auto self = shared(this);
    if (isHomeFlow())
        return dismissViewController(true, [self] { WireframeService::open(Route::LINK_BANK, {{}, self, self}); });
    const Dictionary data{{"linkBankPayment", true}, {"prevScreen", std::weak_ptr<BaseViewController>(self)}};
    WireframeService::open(Route::LINK_BANK, data, self);
}
