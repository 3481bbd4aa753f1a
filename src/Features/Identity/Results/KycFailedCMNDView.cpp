/*
 * Wires the retry and home buttons, and replaces the title only when the error brings its own
 * message.
 */
#include "Features/Identity/Results/KycFailedCMNDView.h"
#include "Features/Identity/Texts.h"

static const Registered<KycFailedCMNDView> registered;

void KycFailedCMNDView::awakeFromNib() {
    offerConfirm(*btnSubmit, StringVi::reVerifyTitle);
    offerHome(*btnHome);
}

void KycFailedCMNDView::showError(const std::optional<AppError>& error) {
    if (error && error->errMessage) lblTitleError->setText(error->errMessage);
}
