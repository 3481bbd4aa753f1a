/*
 * Sets the home up, handles the return from other screens and leaves the kit. viewDidLoad builds
 * the header, taps and collections and then starts loading, which may touch them at once. When
 * another screen closes, onCloseController reads its report: one key can open a screen, start a
 * reload or end the handling, so the order of its checks is its logic. The flow in `exportRouter`
 * decides which returns reload and how the invalid token notice looks.
 */
#include "Features/Home/Wallet/HomeWalletViewController.h"

#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Home/Texts.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Router/SupportRouter.h"
#include "Supports/Router/UtilitiesViewType.h"
#include "Supports/Stores/PreferencesKey.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

using enum RouteExport;
static const Registered<HomeWalletViewController> registered;

static bool isFlow(std::initializer_list<RouteExport> flows) {
    return std::ranges::find(flows, ZPay::shared()->flow->exportRouter) != flows.end();
}

void HomeWalletViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    setV2Nav();
    setupHeader();
    setupTaps();
    setupCollectionView();
    historyTransactionView->setHidden(Config::isWalletApp()); // they have a tab for it
    setSigned(true);
    // Last, because with a current configuration it goes on before returning, and then needs the
    // header, the delegates and `hasBonusWallet`.
    loadAtStart();
}

// Before the first appearance, loading has just checked.
void HomeWalletViewController::viewDidAppear() {
    // `exchange` gives the old value: false the first time, so no check, and true from then on. It
    // stands first so that the flag is set for other merchants too.
    if (std::exchange(hasAppeared, true) && Config::merchant() == MERCHANT::ZuvelaPay) checkAppConfig();
}

void HomeWalletViewController::setV2Nav() {
    // Wallet apps get no bar, and `naviView` stays null there.
    if (Config::isWalletApp()) return naviHeight->setConstant(1);
    naviView = loadView<NavigationBarView>();
    naviView->addToParentView(*naviBox, {.title = String::vi_thanh_toan()}, shared(this));
    naviView->showUnderline(true);
    shadownUnderNaviBox->setHidden(false);
}

void HomeWalletViewController::setupHeader() {
    using enum WalletView::WALLETTYPE;
    // Read once for both the header's type and the box that showBalance picks. If the two
    // disagreed, an amount would go to a box of the other layout.
    hasBonusWallet = Balances::hasBonusWallet();
    walletNormalMain->initView({}, false, hasBonusWallet ? wallet_type_2 : wallet_type_1);
    walletNormalMain->onHandleUpdateBalance =
        weakly(this, [this](bool isRight) { showBalance(isRight ? Balances::Bonus : Balances::Main); });
    walletNormalMain->onHandleTapAvatar = weakly(this, [this] { showAccountManager(); });
    walletNormalMain->onHandleTapNotify = weakly(this, [this] { open(Route::NOTIFICATION); });
    headerImgView->setHidden(Config::merchant() != MERCHANT::ZuvelaPay);
    // A view 700 points high gives a header picture of 200.
    headerImgView->setHeight(view()->frame().height() / 3.5);
}

void HomeWalletViewController::setupTaps() {
    allFunctionsIcon->onPress = weakly(this, [this](auto button) { onPressAction(button); });
    // The notice about a failed status is left out: it takes no tap.
    for (auto* notice : {viewNotKyc.get(), viewKycReview.get(), viewNotLinkBank.get()}) registerTapGesture(*notice);
    const auto link = [this](UIButton& button, Route route, const std::any& data) {
        // `=` copies the route and the data, which is needed because `data` is a reference to an
        // argument that is gone by the time of the tap.
        button.addAction(UIControl::TouchUpInside, weakly(this, [=, this] { open(route, data); }));
    };
    link(*labelReadMoreBenefit, Route::Utilities, UtilitiesViewType::util);
    link(*labelReadMoreHistory, Route::TRANSACTION_HISTORY, {});

    const auto refresh = std::make_shared<UIRefreshControl>();
    refresh->addTarget(this, &HomeWalletViewController::onRefresh, UIControl::ValueChanged);
    scrollViewPage->setRefreshControl(refresh);
}

void HomeWalletViewController::setSigned(bool isSigned) {
    bodySignedView->setHidden(!isSigned);
    if (naviView)
        naviView->showNetworkRightImage(true, std::nullopt, ImageAssetsString::ic_setting_template_24_24,
                                        isSigned ? "333333" : "cdcdcd");
}

// Whatever is neither verified nor in review counts as Unverified. To tell an unknown status
// apart, look at `kycStatusNotFound` as well, as updateNotices does.
HomeWalletViewController::KycStatus HomeWalletViewController::getKycStatus() const {
    if (viewModel->kycSuccess()) return KycStatus::Verified;
    return viewModel->kycReview() ? KycStatus::InReview : KycStatus::Unverified;
}

// --- Coming back

void HomeWalletViewController::onCloseController(const Dictionary& data) {
    BaseViewController::onCloseController(data);
    if (!isOpen()) return;
    // Gives an optional. On its own it asks whether the key holds a bool, whichever one; `== true`
    // asks for the value.
    const auto flag = [&](const char* key) { return value<bool>(data, key); };
    if (flag(Report::popTopHome) && presentedViewController()) dismiss(false); // a notice that a screen was opened from

    // This screen has its own ending: back out of the kit, or a new pass in the flows listed. The
    // keys further down are not looked at.
    if (value<QString>(data, rawValue(PreferencesKey::BACK_FROM)) == "NotLinkedWalletViewController") {
        if (flag(Report::onBackPress) == true) return onBackPress();
        if (isFlow({QR_PAYMENT, HOME, ZP_HOME})) appInit();
        return;
    }
    if (data.contains(Report::openCashIn)) return open(Route::CASHIN);
    if (flag(Report::popTopHomeTokenExprire)) return;
    // Does not return, unlike its neighbours, so the home can still reload behind the screen that
    // opens.
    if (flag("showLinkBank") == true) open(Route::LINK_BANK);
    if (flag(Report::openQR)) return showQRPaymentVC({});
    if (data.contains(Report::unlink)) {
        showToast({.message = String::huy_lien_ket_the_thanh_cong()});
        // The toast gets two seconds before the new pass brings up the loading cover.
        return delay(this, 2s, [this] { appInit(); });
    }
    if (isFlow({HOME, ZP_HOME, XQ_PAYMENT})) reloadAndFollow(data);
}

void HomeWalletViewController::reloadDataTab(const Dictionary& data) {
    if (Config::isWalletApp()) reloadAndFollow(data);
}

void HomeWalletViewController::reloadAndFollow(const Dictionary& data) {
    // The payload is taken out of `data` now, since the reference need not outlive this call. It
    // is shown with `refresh` false because the pass has just ended.
    appInit([this, payload = value<QString>(data, Report::goToNotification).value_or("")] {
        if (!payload.isEmpty()) showNotification(payload, false);
    });
}

void HomeWalletViewController::popToHome() { ZPay::shared()->flow->supportRouter = rawValue(SupportRouter::OTHER); }

// --- Leaving

void HomeWalletViewController::onBackPress() {
    if (!isOpen()) return;
    // The kit is left from the callback of the dismissal, and a pending payment is reported as in
    // progress before that.
    dismissViewController(false, [this] {
        const auto& flow = ZPay::shared()->flow;
        flow->isBackFromHomePage = true;
        if (flow->isPaymentXQPending) flow->complete(TransactionStatus::INPROGRESS);
        exitSDK();
    });
}

// Only where the host waits for a payment does the notice close by itself.
void HomeWalletViewController::showTokenInvalidView(const QString& title, const QString& content) {
    // In the two payment flows the notice also goes without its title.
    const bool waits = !isFlow({QR_PAYMENT, XQ_PAYMENT});
    // Hides the body, so that nothing of the former session stays behind the notice. appInit shows
    // it again after a profile has loaded, except in the QR flow.
    setSigned(false);
    showLastNotice(ModalType::tokenInvalid, waits ? std::optional(title) : std::nullopt, content, waits);
}
