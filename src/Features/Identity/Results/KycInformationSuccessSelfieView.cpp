#include "Features/Identity/Results/KycInformationSuccessSelfieView.h"

#include "Supports/Texts/MultiLangueString.h"

static const Registered<KycInformationSuccessSelfieView> registered;

void KycInformationSuccessSelfieView::awakeFromNib() {
    offerConfirm(*btnSubmit, StringVi::verifyFaceTitle);
    offerHome(*btnHome);
}
