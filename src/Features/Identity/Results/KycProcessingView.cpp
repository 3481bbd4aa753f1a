/*
 * Offers only home and support, as nothing needs confirming here.
 */
#include "Features/Identity/Results/KycProcessingView.h"

static const Registered<KycProcessingView> registered;

void KycProcessingView::awakeFromNib() {
    offerHome(*btnSubmit, true);
    offerSupport(*btnSupport);
}
