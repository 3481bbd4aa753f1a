/*
 * Reads the services out of the remote configuration. `serviceGroups` is the source that
 * `isSwitchedOff` searches, while the other two functions work on a single group or record that
 * the caller hands in.
 */
#include "Features/Bills/BillServices.h"

#include "Features/Bases/Banks/CardIconHorizontalCell.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

QList<ResponseAppConfig::DetailScreen> serviceGroups() {
    // Without a configuration, or without groups in it, the list is empty, and `isSwitchedOff`
    // then answers false for every code.
    const auto& config = ZPay::shared()->APP_CONFIG;
    return config && config->detailScreen ? *config->detailScreen : QList<ResponseAppConfig::DetailScreen>();
}

QList<ServiceRow> activeServiceRows(const ResponseAppConfig::DetailScreen& group) {
    QList<ServiceRow> rows;
    for (const auto& service : group.subSerivce.value_or(ServiceRow())) {
        if (service.status != rawValue(StatusConfig::ACTIVE)) continue;
        // A row is begun only when there is a service to put in it, so no row is empty. With a
        // capacity of 4, nine active services would give rows of 4, 4 and 1.
        if (rows.isEmpty() || rows.last().size() == CardIconHorizontalCell::capacity) rows.emplaceBack();
        rows.last().append(service);
    }
    return rows;
}

ResponseAppConfig::Service asService(const ResponseAppConfig::SubService& sub) {
    return {.name = sub.name,
            .service = sub.service,
            .enterBillCode = sub.enterBillCode,
            .provider = sub.provider,
            .childProvider = sub.childProvider};
}

bool isSwitchedOff(const QString& service) {
    // Serves groups and their services alike. One inactive entry is enough, even if another with
    // the same code is active.
    const auto isOff = [&](const auto& entry) {
        return entry.service == service && entry.status != rawValue(StatusConfig::ACTIVE);
    };
    return std::ranges::any_of(serviceGroups(), [&](const auto& group) {
        return isOff(group) || std::ranges::any_of(group.subSerivce.value_or(ServiceRow()), isOff);
    });
}
