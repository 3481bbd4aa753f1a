#include "Features/Bases/Screens/BaseViewController.h"
#include "Supports/Extensions/MainThread.h"

void BaseViewController::showToast(const ToastMessageViewData& message) {
    runOnUIThread(this, [this, message] { ToastMessageView::shared()->addToParentView(*view(), message); });
}

void BaseViewController::showModalInvalidData(const QString&, const std::optional<QString>& content) {
    showAlertTypeSystem(content.value_or(""));
}

void BaseViewController::onModalSubmit() {
    if (modalFrom == ModalType::kyc) modalFrom = ModalType::unknow;
}
