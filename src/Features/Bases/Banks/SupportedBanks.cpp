/*
 * Decides whether the session's bank list can still be used, and fetches a new one on request.
 */
#include "Features/Bases/Banks/SupportedBanks.h"

#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "ZuvelaPay.h"

using Const::Keychain::BANK_LINK_INFO;

bool SupportedBanks::areCurrent() {
    // A matching version isn't enough: with an empty list there is nothing to show, so it must be
    // loaded.
    return !ZPay::shared()->supportBanks().isEmpty() &&
           GlobalServices::keychainServices().isMasterDataCurrent(BANK_LINK_INFO);
}

void SupportedBanks::load(std::function<void(const std::optional<AppError>&)> then) {
    std::make_shared<BaseViewModel>()->getSupportBankList([then](const auto& banks, const auto& error) {
        // Only when banks have arrived, so a failed load doesn't mark an old list as current.
        if (banks) GlobalServices::keychainServices().setMasterDataInfo(BANK_LINK_INFO);
        if (then) then(error);
    });
}
