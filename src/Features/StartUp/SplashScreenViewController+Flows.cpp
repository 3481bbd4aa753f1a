/*
 * Decides which screen a flow starts with and what follows when an opened screen reports back.
 * navigateTo branches on the flow's exportRouter. The payment and top-up branches read the order
 * from paymentInfo and put it through areMet, and only when that returns true does the next screen
 * open. onCloseController takes the reports and, depending on their keys, leaves the SDK, loads
 * again, opens another screen or calls navigateTo once more.
 */
#include "Features/Bases/Identity/KycNotices.h"
#include "Features/Bases/Linking/LinkBankNotice.h"
#include "Features/Bases/Linking/NeedBankAlert.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/StartUp/SplashScreenViewController.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Stores/PreferencesKey.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

void SplashScreenViewController::open(Route route, std::any data, bool animation) {
    WireframeService::open(route, std::move(data), shared(this), animation);
}

void SplashScreenViewController::navigateTo() {
    switch (ZPay::shared()->flow->exportRouter) {
    case RouteExport::OTHER:
        return;
    case RouteExport::HOME:
    case RouteExport::ZP_HOME:
        // Only the wallet app's home is given inputData and comes without animation; WALLET_HOME
        // opens with the defaults of open().
        return Config::isWalletApp() ? open(Route::ZP_HOME, inputData, false) : open(Route::WALLET_HOME);
    case RouteExport::QR_PAYMENT:
        // showQRPaymentVC reads the KYC state, so it waits for this answer. isVerified(), which
        // the other flows use, takes kycSuccess() as it stands and asks for nothing.
        return walletViewModel->kycStatus(weakly(this, [this](const auto&, const auto& error) {
            if (goesOn(error)) showQRPaymentVC();
        }));
    case RouteExport::XQ_PAYMENT:
        return handleFlowXQPayment();
    case RouteExport::ZJ_PAYMENT:
        return handleFlowZJPayment();
    case RouteExport::ZP_LINKBANK:
        if (areMet({isVerified()})) open(Route::LINK_BANK);
        return;
    case RouteExport::ZP_TOPUP:
        return handleFlowTopup();
    }
}

// --- What the host's order needs

static QString invalidData(const QString& detail) { return addTextParam(String::invalidDataContent(), detail); }

// A missing amount is written as 0, since the list given to areMet builds each notice before any
// condition is checked.
static QString invalidAmount(const std::optional<qint64>& amount) {
    return invalidData(" (amount " + QString::number(amount.value_or(0)) + ")");
}

// The order of the conditions decides which notice the user sees: those after the first failure go
// unreported. One without a notice, such as a missing paymentInfo, hands on an empty optional.
bool SplashScreenViewController::areMet(std::initializer_list<Condition> conditions) {
    const auto failed = std::ranges::find(conditions, false, &Condition::isMet);
    if (failed == conditions.end()) return true;
    showModalTokenInvalid({}, failed->notice);
    return false;
}

SplashScreenViewController::Condition SplashScreenViewController::isVerified() const {
    return {walletViewModel->kycSuccess(), String::kyc_invalid()};
}

// An empty optional compares as less than any number, so amount > 0 is false without a value. A
// top-up of 0 fails as well, with " (amount 0)" in its notice.
void SplashScreenViewController::handleFlowTopup() {
    const auto& info = ZPay::shared()->flow->paymentInfo;
    const auto order = info.value_or(Dictionary());
    const auto amount = value<qint64>(order, "amount");
    const bool isPayable = areMet({
        isVerified(),
        {info.has_value()},
        {amount.has_value(), invalidData(" (amount required)")},
        {amount > 0, invalidAmount(amount)},
    });
    if (isPayable) linkBankViewModel->hasLinkCard() ? open(Route::CASHIN, order) : showModalNoticeLinkBank(*this, 0);
}

// Zero is allowed here, unlike in a top-up: 0 passes the lower bound, while -5 is refused with "
// (amount -5)".
void SplashScreenViewController::handleFlowZJPayment() {
    const auto& info = ZPay::shared()->flow->paymentInfo;
    const auto amount = value<qint64>(info.value_or(Dictionary()), "amount");
    const bool isPayable = areMet({
        isVerified(),
        {info.has_value()},
        {amount.has_value(), invalidData(" (amount)")},
        {amount >= 0, invalidAmount(amount)},
        {amount <= Config::maxPaymentLimit(), String::so_tien_vuot_qua_han_muc_giao_dich()},
    });
    if (isPayable) open(Route::MERCHANT_PAYMENT, inputData);
}

// Identity comes last here, so a flawed order is reported before a missing verification. An amount
// of -1 passes the upper limit and is stopped by the check after it.
void SplashScreenViewController::handleFlowXQPayment() {
    const auto& info = ZPay::shared()->flow->paymentInfo;
    const auto order = info.value_or(Dictionary());
    const auto amount = value<qint64>(order, "amount");
    const auto has = [&](const char* key) { return !getString(value<QString>(order, key)).isEmpty(); };
    const bool isPayable = areMet({
        {info.has_value()},
        {amount.has_value(), invalidData(" (Amount)")},
        {has("orderId"), invalidData(" (Orderid)")},
        {has("bookingId"), invalidData(" (BookingId)")},
        {amount <= Config::maxPaymentLimit(), String::so_tien_vuot_qua_han_muc_giao_dich()},
        {amount >= 0, invalidData(" (Amount)")},
        isVerified(),
    });
    if (isPayable) open(Route::XQ_PAYMENT, order);
}

// --- What the user has to do first

void SplashScreenViewController::showQRPaymentVC() {
    // A card is asked for only once identity is verified. Anyone else gets the KYC modal, except
    // while a review is running.
    if (walletViewModel->kycSuccess()) {
        if (!linkBankViewModel->hasLinkCard()) return showModalNeedAddBank();
        return open(Route::PAYMENT, Dictionary{{"showFromApp", true}});
    }
    if (!walletViewModel->kycReview()) return WireframeService::openModal(ModalServiceType::kycModal{shared(this)});
    showKycReviewAndLeave(*this);
}

void SplashScreenViewController::showModalNeedAddBank() {
    const auto link = [this] { open(Route::LINK_BANK, Dictionary{{"linkBankPayment", true}}); };
    showModalAlertV2(needBankAlert(weakly(this, link), weakly(this, [this] { exitSDK(); })));
}

// --- What the opened screens report

static bool hasNoHome(RouteExport flow) {
    using enum RouteExport;
    // Home and bank-linking flows are left out, so a popTopHome report does not end them in
    // onCloseController.
    return flow == QR_PAYMENT || flow == XQ_PAYMENT || flow == ZJ_PAYMENT || flow == ZP_TOPUP;
}

void SplashScreenViewController::onCloseController(const Dictionary& data) {
    auto& kit = *ZPay::shared().operator->();
    // Gives an optional. Tested bare, it asks whether the key is there, so a popTopHome of false
    // counts too; with == true the value itself must be true.
    const auto flag = [&](const char* key) { return value<bool>(data, key); };
    if (flag(Report::exitSDK)) return exitSDK();
    if (flag(Report::updateLanguage) == true) return open(Route::ZP_HOME, {}, false);
    // Loading starts over after the bank is linked, so navigateTo decides anew and showQRPaymentVC
    // checks the card again. Without a login the report is dropped.
    if (flag(Report::linkBankSuccess) == true && kit.flow->exportRouter == RouteExport::QR_PAYMENT) {
        if (kit.isLogged()) runOnUIThread(this, [this] { appInit(); });
        return;
    }
    if (const auto isPending = flag(Report::paymentXQPending); isPending && flag(Report::popTopHome)) {
        kit.flow->isPaymentXQPending = *isPending;
        return open(Route::WALLET_HOME, false);
    }
    // Applies only while this screen is on top, so a report that arrives with another screen still
    // above it does not end the flow.
    if (flag(Report::popTopHome) && hasNoHome(kit.flow->exportRouter) && getTopViewController() == this)
        return exitSDK();
    if (value<QString>(data, rawValue(PreferencesKey::BACK_FROM)) == "NotLinkedWalletViewController")
        return flag(Report::onBackPress) == true ? exitSDK() : navigateTo();
    BaseViewController::onCloseController(data);
}
