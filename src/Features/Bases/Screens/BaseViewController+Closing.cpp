#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/Screens/CloseController.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Router/SupportRouter.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

void BaseViewController::sendToDelegate(const Dictionary& data) const {
    if (const auto opener = delegate.lock()) opener->onCloseController(data);
}

void BaseViewController::dismissViewController(bool anim, Action callback) {
    if (role() == Role::StartUp && isOpen()) ZPay::shared()->flow->close();
    if (showsLoading) showLoading(false); // the root of a tab stays
    closeController(*this, anim, std::move(callback));
}

void BaseViewController::closeAndTell(const Dictionary& data, bool anim) {
    dismissViewController(anim, [this, data] { sendToDelegate(data); });
}

void BaseViewController::onBackPress() { closeAndTell({}, true); }

void BaseViewController::exitSDK() {
    const bool isFlowsOwn = role() == Role::StartUp || role() == Role::MerchantPayment;
    closeAndTell({{Report::exitSDK, isFlowsOwn}});
}

void BaseViewController::popToHome() {
    ZPay::shared()->flow->supportRouter = rawValue(SupportRouter::OTHER);
    closeAndTell({{Report::popTopHome, true}});
}

void BaseViewController::updateLanguage() { closeAndTell({{Report::updateLanguage, true}}); }

// --- The end of a flow

// As does a page that the host itself has opened.
bool BaseViewController::endsFlow() const {
    return role() == Role::StartUp || role() == Role::Home || role() == Role::MerchantPayment ||
           std::dynamic_pointer_cast<HostFlow>(delegate.lock());
}

void BaseViewController::handlerTokenExpire() {
    Preferences::instance().clear(PreferencesKey::BEAR_TOKEN);
    tokenExpired({{Report::popTopHomeTokenExprire, true}});
}

// The report goes down to a screen that can end the flow. Until then all stay open.
void BaseViewController::tokenExpired(const Dictionary& report) {
    if (std::exchange(hasTokenExpired, true)) return;
    if (!endsFlow()) return sendToDelegate(report);
    ZPay::shared()->flow->isTokenExpired = true; // a result may close the flow before the notice does
    if (Config::isWalletApp() && (role() == Role::StartUp || role() == Role::Home)) return exitSDK();
    showLastNotice(ModalType::tokenExpired, String::missingInfoTitle(), String::session_expired_message());
}

void BaseViewController::leaveAfterLastNotice() {
    if (modalFrom == ModalType::maintenaceService) return leaveAfterMaintenance();
    const bool isInvalid = modalFrom == ModalType::tokenInvalid;
    if (!endsFlow() || (!isInvalid && modalFrom != ModalType::tokenExpired)) return;
    if (isInvalid) ZPay::shared()->flow->isInValidData = true;
    exitSDK();
}

// A key counts by its kind of value, whatever that says.
void BaseViewController::onCloseController(const Dictionary& data) {
    const auto has = [&]<class T = bool>(const char* key, T = {}) { return value<T>(data, key).has_value(); };
    if (has(Report::exitSDK) || has(Report::updateLanguage)) return closeAndTell(data);
    if (has(Report::popTopHomeTokenExprire)) return tokenExpired(data);

    const bool isFirst = role() == Role::StartUp || role() == Role::Home;
    const bool isTransfer = role() == Role::TransferDetail || role() == Role::ConfirmTransferIBFT;
    if (has(Report::popTopHome) && !isFirst) closeAndTell(data);
    if (has(Report::topupSuccess, TransactionStatus()) && !isTransfer && role() != Role::Home) closeAndTell(data);
    if (has(Report::linkBankSuccess) && !isFirst && role() != Role::TicketPayment) closeAndTell(data);
}
