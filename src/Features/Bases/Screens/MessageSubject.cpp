#include "Features/Bases/Screens/MessageSubject.h"

#include "Features/Bases/Results/OpenTransaction.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/JsonUtils.h"
#include "Supports/Router/WireframeService.h"

void openSubject(BaseViewController& screen, const QString& action, const std::optional<QString>& extraData) {
    const auto extra = toDictionary(extraData.value_or("")).value_or(BaseViewController::Dictionary());
    if (action == "TRANS_DETAIL") {
        if (const auto traceId = value<QString>(extra, "traceId")) openTransaction(screen, *traceId);
    } else if (action == "SUPPORT_DETAILS") {
        if (const auto ticket = value<QString>(extra, "ticketID"))
            WireframeService::open(Route::SUPPORT_TICKET_INFO, *ticket, shared(&screen));
    } else {
        WireframeService::open(action, std::any(), shared(&screen));
    }
}
