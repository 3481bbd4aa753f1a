/*
 * Fills up to four icons from a list of banks or services and forwards their taps to the delegate.
 * Both ways of filling clear the icons first, then give each its content and its state.
 */
#include "Features/Bases/Banks/CardIconHorizontalCell.h"

#include "Supports/Texts/MultiLangueString.h"
#include "ZuvelaPay.h"

static const Registered<CardIconHorizontalCell> registered;

void CardIconHorizontalCell::clear() {
    for (const auto& icon : icons) icon->clear();
}

void CardIconHorizontalCell::showIcons(const QList<ResponseSupportBankList::BankData>& banks) {
    // With two banks, the third and fourth icons would otherwise keep the content and taps of an
    // earlier list.
    clear();
    for (qsizetype i = 0; i < std::min(banks.size(), capacity); ++i) {
        const auto& bank = banks[i];
        // The bank is captured by value, since the list may be gone by the time of the tap. The
        // delegate is looked up only then, and a tap without one does nothing.
        const auto report = weakly(this, [this, bank] {
            if (const auto screen = delegate.lock()) screen->onPressIconAddBank(bank);
        });
        icons[i]->show(bank.bankShortName, bank.icon, report);
        icons[i]->setState(bank.isActive());
    }
}

void CardIconHorizontalCell::showIconsUtility(const QList<ResponseAppConfig::SubService>& services, bool isKyc) {
    clear();
    for (qsizetype i = 0; i < std::min(services.size(), capacity); ++i) {
        const auto& service = services[i];
        const auto report = weakly(this, [this, service] {
            if (const auto screen = delegate.lock()) screen->onPressUtilIcon(service);
        });
        icons[i]->show(MultiLangueString::text(service.languageName()),
                       ZPay::shared()->getServiceIconUrl(service.service).value_or(""), report);
        // Maintenance is marked only after the identity check; before it, isInactive dims the
        // service whatever its status.
        const bool isUnderMaintenance = isKyc && service.status == rawValue(StatusConfig::MAINTAIN);
        const bool isInactive = !isKyc || service.status == rawValue(StatusConfig::INACTIVE);
        icons[i]->setState(!isUnderMaintenance && !isInactive, isUnderMaintenance);
    }
}
