/*
 * Loads what the payment screen needs, in two independent chains. One gets the user's profile,
 * checks the identity and offers to link a bank. The other goes from the tenant to the balance,
 * the supported banks, the sources and the fee, each step starting the next from its answer. The
 * step that ends this second chain has to take the loading cover down.
 */
#include "Features/Ticket/XQATicketPaymentViewController.h"

#include "Balances.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Banks/SupportedBanks.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

// --- The user

void XQATicketPaymentViewController::checkUserProfile() {
    if (ZPay::shared()->userProfile) return checkIdentity();
    // Both arguments are ignored: the identity check follows a failed load too, and decides by
    // kycSuccess().
    walletViewModel->getUserProfile(whileOpen([this](const auto&, const auto&) { checkIdentity(); }));
}

void XQATicketPaymentViewController::checkIdentity() {
    if (walletViewModel->kycSuccess()) return offerLinking();
    showAlertTypeSystem(String::vui_long_xac_thuc_tai_khoan_truoc_khi_thuc_hien_giao_dich(),
                        whileOpen([this] { exitSDK(); }));
}

// --- Tenant, balance, banks, sources and fee, behind one loading cover

void XQATicketPaymentViewController::validateTenant() {
    const auto answered = [this](const auto& tenant, const std::optional<AppError>& error) {
        if (tenant) return takeTenant(*tenant);
        showLoading(false);
        // Only the server's refusal costs the user his token, not a lost connection.
        if (!error) return;
        // The base class has to be named: this screen overrides handlerError400() with an empty
        // body, so a plain call would do nothing.
        if (error->errorCode == code_no_response_data) return BaseViewController::handlerError400();
        NotificationCenter::defaultCenter().post(NSNotificationName::tokenExpire);
    };
    showLoading(true);
    viewModel->validateTenant(getString(ZPay::shared()->TENANT_ID), whileOpen(answered));
}

void XQATicketPaymentViewController::takeTenant(const ResponseValidateTenant& tenant) {
    labelMerchantName->setText(tenant.merchantName);
    // Has to be set before the later steps: the sources are asked for by merchant, and the order
    // carries the ID.
    booking.merchantId = getString(tenant.merchantId);
    // Without an end time the booking counts as expired: 0 leads to expire(), and the balance is
    // not loaded.
    if (!tenant.expireTime) return showTimeLeft(0);
    timeToPay->start(*tenant.expireTime, whileOpen([this](qint64 seconds) { showTimeLeft(seconds); }));
    NotificationCenter::defaultCenter().addObserver(
        timeToPay, [this](const Notification&) { timeToPay->stop(); }, NSNotificationName::resultNapas);
    getBalance();
}

void XQATicketPaymentViewController::getBalance() {
    showLoading(true);
    balances().load(whileOpen([this](const auto& balance, const auto&) {
        // Runs without a balance too, since canPay() treats an unknown balance differently from a
        // known one.
        updateSources();
        balance ? checkSupportBanks() : showLoading(false);
    }));
}

void XQATicketPaymentViewController::checkSupportBanks() {
    const auto goOn = [this] { getListBankSofPayment([this] { getPaymentFee(); }); };
    if (SupportedBanks::areCurrent()) return goOn();
    viewModel->getSupportBankList(whileOpen(
        [this, goOn](const auto&, const auto& error) { isLeftToTheKit(error) ? showLoading(false) : goOn(); }));
}

void XQATicketPaymentViewController::getListBankSofPayment(Action next) {
    const auto answered = [this, next = std::move(next)](const std::any& answer) {
        // An answer of another type leaves the listed sources alone. next() runs in both cases, so
        // the chain doesn't get stuck under the cover.
        if (const auto* banks = std::any_cast<QList<ListSof::BankData>>(&answer)) sofView->updateData(*banks, total());
        next();
    };
    viewModel->getSofByMerchant(booking.merchantId, total(), whileOpen(answered));
}

void XQATicketPaymentViewController::getPaymentFee() {
    const auto answered = [this](const std::optional<qint64>& answer, const std::optional<AppError>& error) {
        showLoading(false);
        // A failure also empties the fee of an earlier load, so that no payment starts with an
        // outdated one.
        fee = answer;
        if (fee) return updateViewData();
        if (isLeftToTheKit(error)) return;
        sofView->showChangePayment(false);
        showAlertTypeSystem(error ? messageOf(error) + " (Fee)" : messageOf(error));
    };
    viewModel->getPaymentFee(booking.amount, "PAYMENT", whileOpen(answered));
}
