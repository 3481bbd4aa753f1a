/*
 * Answers questions about banks, linked cards, service icons, banners, ticket screens and the
 * partner from the records that the session holds at the moment. Most lookups flatten a possibly
 * absent record with `list` and take the first match with `first`, so a record that isn't there
 * gives the same empty result as a list without a match. Nothing is loaded or changed here, and
 * results are copies, which stay valid when a record is reset.
 */
#include "ZuvelaPay.h"

namespace {

using BaseAPIResponse::ResponseLinkBank;
using SupportedBank = ResponseSupportBankList::BankData;
using LinkedCard = ResponseLinkBank::CardData;

// The first that fits, or nothing; an absent list has none.
template <class List, class Test> auto first(const std::optional<List>& list, const Test& test) {
    using Element = std::decay_t<decltype(*list->begin())>;
    // An empty optional must not be dereferenced. The `decltype` above is never evaluated, so it
    // does no harm there.
    if (!list) return std::optional<Element>();
    const auto found = std::find_if(list->begin(), list->end(), test);
    return found == list->end() ? std::optional<Element>() : std::optional<Element>(*found);
}

// A list inside a record that may be absent itself.
template <class Record, class List>
std::optional<List> list(const std::optional<Record>& record, List Record::* member) {
    return record ? std::optional(*record.*member) : std::nullopt;
}
// Chosen for members that are optional themselves. The overload above would wrap such a list in a
// second optional.
template <class Record, class List>
std::optional<List> list(const std::optional<Record>& record, std::optional<List> Record::* member) {
    return record ? *record.*member : std::nullopt;
}

}

QList<SupportedBank> ZuvelaPay::allBank() const {
    return list(SUPPORT_BANK, &ResponseSupportBankList::bankList).value_or(QList<SupportedBank>());
}

QList<SupportedBank> ZuvelaPay::supportBanks() const {
    auto banks = allBank();
    // Works on the copy from `allBank`, so SUPPORT_BANK keeps its card schemes.
    banks.removeIf([](const auto& bank) { return bank.isJCB() || bank.isVisa() || bank.isMastercard(); });
    // Highest sort value first; equal ones keep the order of the catalogue. Values 0, 1, 0, 1 come
    // out as 1, 1, 0, 0.
    std::ranges::stable_sort(banks, std::greater(), &SupportedBank::directBankSort);
    return banks;
}

std::optional<SupportedBank> ZuvelaPay::getSupportBank(const QString& bankId, const QString& bankShortName) const {
    return first(list(SUPPORT_BANK, &ResponseSupportBankList::bankList), [&](const auto& bank) {
        // An empty short name fits every bank with that id, which is how `getHDBank` searches.
        return bank.bankID == bankId && (bankShortName.isEmpty() || bank.bankShortName == bankShortName);
    });
}

std::optional<SupportedBank> ZuvelaPay::getHDBank() const { return getSupportBank(HDBankID); }

std::optional<LinkedCard> ZuvelaPay::getLinkedBank(const QString& bankId) const {
    return first(list(LINKED_BANK, &ResponseLinkBank::cardList),
                 [id = bankId.toLower()](const auto& card) { return card.bankID.toLower() == id; });
}

std::optional<LinkedCard> ZuvelaPay::getLinkedDirectBank() const {
    return first(list(LINKED_BANK, &ResponseLinkBank::cardList), std::mem_fn(&LinkedCard::isDirectBank));
}

std::optional<QString> ZuvelaPay::getServiceIconUrl(const QString& serviceName) const {
    // This `value()` is that of `Observed`: it hands over the optional as it is and doesn't throw
    // when there is no configuration.
    const auto service =
        first(list(APP_CONFIG.value(), &ResponseAppConfig::service),
              [name = serviceName.toLower()](const auto& service) { return service.service.toLower() == name; });
    return service ? std::optional(service->icon) : std::nullopt;
}

qsizetype ZuvelaPay::getTopBannerCount() const {
    const auto images = APP_CONFIG ? APP_CONFIG->image : std::nullopt;
    return images ? images->topBanner.size() : 0;
}

qsizetype ZuvelaPay::getCenterBannerCount() const {
    const auto images = APP_CONFIG ? APP_CONFIG->image : std::nullopt;
    // Only banners with a picture count: three banners, one with an empty `img`, give 2. The top
    // banners count without this test.
    return images
               ? std::ranges::count_if(images->centerBanner, [](const auto& banner) { return !banner.img.isEmpty(); })
               : 0;
}

std::optional<ResponseAppConfig::TicketSupportScreen> ZuvelaPay::getSupportTicketScreen() const {
    const auto screens = list(APP_CONFIG.value(), &ResponseAppConfig::ticketSupportScreen);
    const auto fitting = first(
        screens, [&](const auto& screen) { return screen.services && screen.services->contains(flow->supportRouter); });
    // Second choice, for a support context that no screen lists. A screen without `services` can
    // be reached only by this id.
    return fitting ? fitting : first(screens, [](const auto& screen) { return screen.id == "other_screen"; });
}

std::optional<ResponseProfile::Partner> ZuvelaPay::getPartner() const {
    const auto tenant = TENANT_ID.value_or(""); // not the null text, which starts with nothing
    // The tenant has to begin with the partner's id, not equal it: tenant "AB01" fits partner
    // "AB". If several fit, the first in the profile wins.
    return first(list(userProfile.value(), &ResponseProfile::partners),
                 [&](const auto& partner) { return tenant.startsWith(partner.partnerId); });
}
