#include "Backend/Services/WalletService.h"

static const Service::Registered<WalletService> registered;

WalletService::WalletService(Services& services) : Service(services) {
    on("BALANCE", [this](Call& call) { call.data()["balance"] = balance; });
    on("SUB_BALANCE", [this](Call& call) { call.data()["balance"] = bonusBalance; });
}
