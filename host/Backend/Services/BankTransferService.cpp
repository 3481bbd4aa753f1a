#include "Backend/Services/BankTransferService.h"

static const Service::Registered<BankTransferService> registered;

BankTransferService::BankTransferService(Services& services) : Service(services) {
    on("Beneficiary_Bank", [this](Call& call) { removeItems(call.data(), "id", removed); });
    on("Remove_Beneficiary_Bank", [this](Call& call) { removed.append(text(call.request, "id")); });
}
