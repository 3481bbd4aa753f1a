/*
 * Offers a confirm button titled for the face check, and home as the alternative.
 */
#include "Features/Identity/Results/KycInformationSuccessSelfieView.h"
#include "Features/Identity/Texts.h"

static const Registered<KycInformationSuccessSelfieView> registered;

void KycInformationSuccessSelfieView::awakeFromNib() {
    offerConfirm(*btnSubmit, StringVi::verifyFaceTitle);
    offerHome(*btnHome);
}
