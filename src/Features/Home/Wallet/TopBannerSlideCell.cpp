/*
 * Shows one banner picture and passes taps on to its owner. The shimmer starts when the cell is
 * loaded and ends in the callback of the picture's load.
 */
#include "Features/Home/Wallet/TopBannerSlideCell.h"

#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Extensions/UIView+Appearance.h"

static const Registered<TopBannerSlideCell> registered;

void TopBannerSlideCell::awakeFromNib() {
    registerTapGesture(*this);
    setShimmering(*this, true);
}

void TopBannerSlideCell::setData(const ResponseAppConfig::TopBanner& data, bool enable) {
    // The gesture sits on the cell itself, so this switches the banner's tap off too.
    setUserInteractionEnabled(enable);
    imageView->setImage(std::nullopt); // another banner's picture would promise something else
    loadUrl(*imageView, data.imgBanner(), weakly(this, [this](const auto&) { setShimmering(*this, false); }));
}

void TopBannerSlideCell::onTapViewHandler(UIView&) {
    if (handleTapBanner) handleTapBanner();
}
