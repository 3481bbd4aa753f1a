/*
 * Fills the banner gallery, the centre banners and the grid of services from the remote
 * configuration. The controller is the delegate of all three and reads the configuration again on
 * each request, so a reload is enough to show a new one. The same configuration dresses the
 * notices and decides which sections are visible. A tap on a service or a top banner goes through
 * ifReadyToPay before anything opens.
 */
#include "Features/Home/Texts.h"
#include "Features/Home/Wallet/CenterBannerCell.h"
#include "Features/Home/Wallet/HomeWalletViewController.h"
#include "Features/Home/Wallet/TopBannerSlideCell.h"
#include "Features/Home/Wallet/UtilitiesCollectionViewCell.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static constexpr int itemsPerRow = 4;

// Before a configuration is there the list is empty, so the callers need no check of their own.
static QList<ResponseAppConfig::Utility> utilities() {
    const auto& configuration = ZPay::shared()->APP_CONFIG;
    return configuration ? configuration->utilities() : QList<ResponseAppConfig::Utility>();
}

static std::optional<ResponseAppConfig::ImageData> images() {
    const auto& configuration = ZPay::shared()->APP_CONFIG;
    return configuration ? configuration->image : std::nullopt;
}

void HomeWalletViewController::setupCollectionView() {
    hsCycleGalleryView->initView(TopBannerSlideCell::height);
    hsCycleGalleryView->delegate = shared(this);
    centerBannerCollectionView->setDelegate(shared(this));
    utilitiesCollectionView->setDelegate(shared(this));
    utilitiesCollectionView->fitContent();
}

// --- What the remote configuration decides

void HomeWalletViewController::handlerCompleteFetchConfig() {
    poweredByLabel->setHidden(!Config::poweredState());
    poweredByLabel->setText(addTextParam(String::home_powered_by(), Config::brandName()));
    allFunctionsIcon->setTintColor(ZPColor::icon.color());
    for (auto* link : {labelReadMoreBenefit.get(), labelReadMoreHistory.get()})
        link->setTitleColor(ZPColor::icon.color());

    // Without banner data the notices keep the look from their layout. The text colour is shared
    // by the four, with a dark grey when the configuration names none.
    if (const auto style = images() ? images()->bannerData() : std::nullopt) {
        const auto color = hex2UIColor(style->textColor.value_or("#333333"));
        viewKycReview->dress(style->waitVerify, color);
        viewNotKyc->dress(style->unVerify, color);
        viewNotLinkBank->dress(style->unLinkBank, color);
        viewErrorKycStatus->dress(style->error, color);
    }

    // Hidden when switched off or when there is nothing to show; the reload below runs in both
    // cases, so the gallery is up to date once it appears.
    hsCycleGalleryView->setHidden(!Config::showTopBanner() || ZPay::shared()->getTopBannerCount() == 0);
    hsCycleGalleryView->reloadData();
    showCenterBanners();
    utilitiesView->setHidden(!Config::showUtilites() || utilities().isEmpty());
    utilitiesCollectionView->reloadData();
}

// Depends on the user as well as on the configuration: the banners are meant for someone who is
// verified and has a bank. An unverified user sees none, even with the switch on and banners
// configured.
void HomeWalletViewController::showCenterBanners() {
    const bool isReady = viewModel->kycSuccess() && linkBankViewModel->hasLinkCard();
    centerBannerCollectionView->setHidden(!Config::showCenterBanner() || !isReady ||
                                          ZPay::shared()->getCenterBannerCount() == 0);
    centerBannerCollectionView->reloadData();
}

// --- Services and centre banners

qsizetype HomeWalletViewController::numberOfItems(UICollectionView& collection) {
    // Two collections share this delegate. What is not the grid of services is taken for the
    // centre banners, so a third collection would need its own case here and in the two methods
    // below.
    return &collection == utilitiesCollectionView.get() ? utilities().size() : ZPay::shared()->getCenterBannerCount();
}

// A centre banner fills its collection. A service gets a quarter of the width: 360 points give
// cells of 90.
std::optional<QSizeF> HomeWalletViewController::sizeForItemAt(UICollectionView& collection, qsizetype) {
    if (&collection != utilitiesCollectionView.get()) return collection.frame().size();
    return QSizeF(collection.frame().width() / itemsPerRow, UtilitiesCollectionViewCell::height);
}

std::shared_ptr<UICollectionViewCell> HomeWalletViewController::cellForItemAt(UICollectionView& collection,
                                                                              qsizetype item) {
    if (&collection != utilitiesCollectionView.get()) return collection.dequeueReusableCell<CenterBannerCell>();
    // `value` gives an empty utility for an index past the end, so a list that has become shorter
    // since the last reload does no harm here.
    const auto utility = utilities().value(item);
    const auto cell = collection.dequeueReusableCell<UtilitiesCollectionViewCell>();
    cell->setData(utility, Config::functionEnable() && viewModel->kycSuccess());
    // The utility is copied into the handler, since the tap comes long after this call. The inner
    // lambda may use references, because ifReadyToPay runs it at once.
    cell->handleTapNextScreen = weakly(this, [this, utility] { ifReadyToPay([&] { showUtil(utility); }); });
    return cell;
}

// --- Top banners

qsizetype HomeWalletViewController::numberOfItemInCycleGalleryView(HorizontalCycleGalleryView&) {
    return ZPay::shared()->getTopBannerCount();
}

std::shared_ptr<UICollectionViewCell> HomeWalletViewController::cellForItemAtIndex(HorizontalCycleGalleryView& gallery,
                                                                                   qsizetype index) {
    // No configuration or an index past the end gives an empty banner instead of a failed access.
    const auto banner = images() ? images()->topBanner.value(index) : ResponseAppConfig::TopBanner();
    const auto cell = gallery.dequeueReusableCell<TopBannerSlideCell>();
    cell->setData(banner, viewModel->kycSuccess());
    // Keeps just the action of the banner, so a later change of the configuration does not alter
    // what a cell already on screen opens.
    cell->handleTapBanner = weakly(this, [this, action = banner.action] {
        ifReadyToPay([&] { WireframeService::open(action, {}, shared(this)); });
    });
    return cell;
}
