/*
 * Turns a tap on one of two views into a document type, and reports it through `onPressKycType`
 * once the sheet is dismissed.
 */
#include "Features/Bases/Identity/PopupKycView.h"

#include "Features/Bases/Sheets/ModalViewController.h"
#include "Features/Bases/Views/PressFeedback.h"

static const Registered<PopupKycView> registered;

void PopupKycView::awakeFromNib() {
    registerTapGesture(this, *idCardView);
    registerTapGesture(this, *passportView);
}

void PopupKycView::onTapViewHandler(UIView& mView) {
    using enum KycCameraScreenViewCameraType;
    // Any view but `idCardView` counts as the passport, so a third choice needs its own case here.
    const auto type = &mView == idCardView.get() ? CMND_FRONT : PASSPORT;
    if (const auto sheet = parentVC.lock()) sheet->dismissModal([this, type] { onPressKycType(type); });
}
