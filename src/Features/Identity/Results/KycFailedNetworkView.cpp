/*
 * Offers home as the only way on, through btnSubmit.
 */
#include "Features/Identity/Results/KycFailedNetworkView.h"

static const Registered<KycFailedNetworkView> registered;

void KycFailedNetworkView::awakeFromNib() { offerHome(*btnSubmit, true); }
