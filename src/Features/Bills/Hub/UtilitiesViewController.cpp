/*
 * Lists the services on offer in one table, with a heading for each service group, and puts the
 * first few saved bills on top when the screen is opened for payment. viewDidLoad() either loads
 * the bills first or draws the rows at once; both ways end in makeRows(). A tap on an icon comes
 * back through the cell's delegate to onPressUtilIcon(), which opens the service or asks for a
 * bank first.
 */
#include "Features/Bills/Hub/UtilitiesViewController.h"

#include "Features/Bases/Identity/KycNotices.h"
#include "Features/Bases/Linking/NeedBankAlert.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bills/Texts.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Router/UtilitiesViewType.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<UtilitiesViewController> registered;

static constexpr qsizetype numberOfBillAtHome = 3;

void UtilitiesViewController::viewDidLoad() {
    BillListViewController::viewDidLoad();
    addBar(String::thanh_toan_hoa_don());
    showsBills() ? getMyBill() : showRows();
}

bool UtilitiesViewController::showsBills() const {
    const auto type = inputAs<UtilitiesViewType>();
    return type && *type == UtilitiesViewType::payment;
}

// --- The list

auto UtilitiesViewController::makeRows() -> QList<Row> {
    QList<Row> rows;
    // The margin is worked out before the row is appended, so the first heading gets 30 and later
    // ones 24: with saved bills it is their heading, without them that of the first service group
    // shown.
    const auto addTitle = [&](const TitleData& title) { rows.append(titleRow(title, rows.isEmpty() ? 30 : 24)); };

    const auto& bills = billingViewModel->responseMyBill;
    if (showsBills() && !bills.isEmpty()) {
        addTitle({.title = String::hoa_don_da_luu(), .readMore = true});
        for (const auto& bill : savedBillRows(bills, numberOfBillAtHome)) rows.append(billRow(bill));
    }
    const auto groups = serviceGroups();
    for (qsizetype position = 0; position < groups.size(); ++position) {
        const auto& group = groups[position];
        // A skipped group still counts in position, so titleOf() gives its fixed heading only to
        // the group configured first.
        if (group.status != rawValue(StatusConfig::ACTIVE) || !group.subSerivce || group.subSerivce->isEmpty())
            continue;
        addTitle({titleOf(group, position)});
        for (const auto& services : activeServiceRows(group)) rows.append(iconRow(services));
    }
    return rows;
}

QString UtilitiesViewController::titleOf(const ResponseAppConfig::DetailScreen& group, qsizetype position) const {
    if (position > 0) return MultiLangueString::text(group.languageName());
    return showsBills() ? String::hoa_don_moi() : String::hoa_don_sinh_hoat();
}

auto UtilitiesViewController::iconRow(const ServiceRow& services) -> Row {
    return [this, services] {
        const auto cell = tableBody->dequeueReusableCell<CardIconHorizontalCell>();
        cell->delegate = shared(this);
        cell->showIconsUtility(services, Config::functionEnable() && viewModel.kycSuccess());
        return cell;
    };
}

// --- Where it leads

void UtilitiesViewController::onPressUtilIcon(const ResponseAppConfig::SubService& uti) {
    // The order decides the answer: without KYC the tap does nothing at all, and only with KYC but
    // no linked bank does the alert appear.
    if (!Config::functionEnable() || !viewModel.kycSuccess()) return;
    if (!ZPay::shared()->userProfile->linkBank) return showModalNeedAddBank(false);
    WireframeService::open(uti.service, uti, shared(this));
}

void UtilitiesViewController::onPressWalletAddCard() {
    if (viewModel.kycSuccess()) openScreen(Route::LINK_BANK, {});
}

void UtilitiesViewController::showModalNeedAddBank(bool isWithdraw) {
    // A withdrawal leads to the direct bank screen, anything else to linking a bank, which tests
    // the KYC once more.
    auto alert = needBankAlert(whileOpen(
        [this, isWithdraw] { isWithdraw ? openScreen(Route::VIEW_DIRECT_BANK, {}) : onPressWalletAddCard(); }));
    alert.image = "v2_image_unlink_bank_130_100";
    showModalAlertV2(alert);
}

void UtilitiesViewController::showModalNeedKyc() {
    WireframeService::openModal(ModalServiceType::kycModal{shared(this)});
}

void UtilitiesViewController::showModalWaitKyc() { ::showModalWaitKyc(*this); }
