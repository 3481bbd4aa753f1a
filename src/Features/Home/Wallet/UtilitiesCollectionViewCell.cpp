/*
 * Fills a service tile from its configuration and decides whether it can be tapped. The gesture
 * sits on containerStack, so switching that off blocks the tap.
 */
#include "Features/Home/Wallet/UtilitiesCollectionViewCell.h"

#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Texts/MultiLangueString.h"

static const Registered<UtilitiesCollectionViewCell> registered;

void UtilitiesCollectionViewCell::awakeFromNib() {
    BaseCollectionViewCell::awakeFromNib();
    containerStack->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, [this] {
        if (handleTapNextScreen) handleTapNextScreen();
    })));
}

void UtilitiesCollectionViewCell::setData(const ResponseAppConfig::Utility& data, bool isKyc) {
    imageView->setImage(UIImage::named("home_receipt_template")); // not the last service's, should its own fail to come
    loadUrl(*imageView, data.icon);
    nameLabel->setText(MultiLangueString::text(data.name));
    const bool isActive = isKyc && data.status == rawValue(StatusConfig::ACTIVE);
    containerStack->setUserInteractionEnabled(isActive);
    containerStack->setAlpha(isActive ? 1 : 0.3f);
    // A service under MAINTAIN is dimmed either way, but is marked as such only if isKyc is true;
    // without it the tile is just dimmed.
    maintainView->setHidden(!isKyc || data.status != rawValue(StatusConfig::MAINTAIN));
}
