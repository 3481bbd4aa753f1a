#include "Features/Bases/Alerts/BaseModalViewController.h"

#include "Features/Bases/Identity/KycResultView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/MainThread.h"

static const Registered<BaseModalViewController> registered;

void BaseModalViewController::viewDidLoad() {
    using enum BaseModalViewType;
    static const QMap<BaseModalViewType, QString> views{
        {KYC_PROCESSING, "KycProcessingView"}, {KYC_SUCCESS, "KycSuccessView"}, {KYC_FAIL, "KycRejectedView"}};
    const auto result = std::dynamic_pointer_cast<KycResultView>(ClassRegistry::make(views.value(childView)));
    if (!result) return;
    LayoutFile::load(*result);
    result->onHome = weakly(this, [this] { closeAndRun(dismissModal); });
    result->onConfirm = weakly(
        this, [this] { childView == KYC_SUCCESS ? close(false, handleConfirmKyc) : closeAndRun(handleConfirmKyc); });
    result->onSupport = weakly(this, [this] {
        if (const auto run = handleSupportCenter) run();
    });
    view()->addSubview(result);
    result->fillSuperview();
}

void BaseModalViewController::closeAndRun(const Action& action) {
    close(false, [this, action] {
        if (action) delay(this, 3ms, action);
    });
}

void BaseModalViewController::handlerReceiveNotification(const QString& payload) {
    close(true, [payload] { BaseViewController::handOnNotification(payload); });
}
