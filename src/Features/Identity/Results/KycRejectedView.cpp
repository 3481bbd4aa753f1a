/*
 * Offers another try, home and support, and lets showError put the error's message in the title.
 */
#include "Features/Identity/Results/KycRejectedView.h"
#include "Features/Identity/Texts.h"

static const Registered<KycRejectedView> registered;

void KycRejectedView::awakeFromNib() {
    offerConfirm(*btnSubmit, StringVi::reVerifyTitle);
    offerHome(*btnHome);
    offerSupport(*btnSupport);
}

void KycRejectedView::showError(const std::optional<AppError>& error) {
    if (error) lblTitleError->setText(error->errMessage);
}
