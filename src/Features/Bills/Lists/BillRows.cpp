/*
 * Sorts the saved bills for display, cuts them to the limit and finds a logo for each, marking the
 * final row as last.
 */
#include "Features/Bills/Lists/BillRows.h"

#include "Cores/Networking/API/Responses/ResponseBillProvider.h"
#include "Features/Bases/Providers/ProviderCache.h"
#include "Features/Bills/BillingViewModel.h"
#include "ZuvelaPay.h"

static QString logoOf(const ResponseMyBill& bill) {
    if (bill.providerLogoURL) return *bill.providerLogoURL;
    const auto providers = cachedProviders<ResponseBillProvider>(bill.service.value_or(""));
    if (!providers.isEmpty()) return providers.first().providerLogoURL.value_or("");
    return bill.service ? ZPay::shared()->getServiceIconUrl(*bill.service).value_or("") : QString();
}

QList<BillData> savedBillRows(QList<ResponseMyBill> bills, qsizetype limit) {
    const auto rank = [](const ResponseMyBill& bill) {
        // Greater pairs come first, so a due bill precedes one that is not, whatever their times;
        // a bill without lastUpdatedAt goes to the end of its group.
        return std::pair(isDue(bill), bill.lastUpdatedAt.value_or(""));
    };
    std::ranges::stable_sort(bills, std::greater(), rank);
    QList<BillData> rows;
    // first() must not be asked for more than there is: with a limit of 3 and two bills it takes
    // 2.
    for (const auto& bill : bills.first(std::min(limit, bills.size()))) rows.append({bill, logoOf(bill)});
    if (!rows.isEmpty()) rows.last().isLast = true;
    return rows;
}
