/*
 * Offers linking a bank as the confirm button, with home and support as alternatives.
 */
#include "Features/Identity/Results/KycSuccessView.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<KycSuccessView> registered;

void KycSuccessView::awakeFromNib() {
    offerConfirm(*btnSubmit, StringVi::linkBankKyc);
    offerHome(*btnHome);
    offerSupport(*btnSupport);
}
