#include "Backend/Services/ProfileService.h"

#include "Backend/Services/CardService.h"
#include "Backend/Services/CredentialService.h"
#include "Backend/Services/WalletService.h"

static const Service::Registered<ProfileService> registered;

ProfileService::ProfileService(Services& services) : Service(services) {
    on("PROFILE", &ProfileService::profile);
    on("UPDATE_ACTIVE_WALLET", &ProfileService::activate);
    on("UPDATE_ACTIVE_WALLET_ZJOY", &ProfileService::activate);
    on("UPDATE_LINK_AELTRO", &ProfileService::activate);
}

void ProfileService::profile(Call& call) {
    auto& profile = call.data();
    profile["passcode"] = service<CredentialService>().hasPin();
    profile["linkBank"] = !service<CardService>().cards(call).empty();
    profile["activeWallet"] = isActivated;
    profile["linkAeltro"] = isActivated;
    for (auto& partner : profile["partners"]) partner["linked"] = isActivated;
    if (user() != User::WithBonusWallet) return;
    profile["subAccountList"].push_back({{"accountNo", "B" + call.phone()},
                                         {"tenantId", call.header("X-Tenant")},
                                         {"balance", service<WalletService>().bonusBalance},
                                         {"lock", 0}});
}

void ProfileService::activate(Call& call) {
    isActivated =
        call.query.value("enable") == "true" || flag(call.request, "activeWallet") || flag(call.request, "linkAeltro");
}
