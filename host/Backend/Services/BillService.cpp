#include "Backend/Services/BillService.h"

static const Service::Registered<BillService> registered;

BillService::BillService(Services& services) : Service(services) {
    on("BillMySelf", [this](Call& call) { removeItems(call.data(), "orderId", removed); });
    on("BillRemove", [this](Call& call) { removed.append(text(call.request, "orderId")); });
}
