/*
 * Passes a tap on the banner to its owner's handler.
 */
#include "Features/Home/Wallet/CenterBannerCell.h"

static const Registered<CenterBannerCell> registered;

void CenterBannerCell::onTapViewHandler(UIView&) {
    if (handleTapBanner) handleTapBanner();
}
