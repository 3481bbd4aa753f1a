/*
 * Sends the activation requests and reports each outcome as a flag with the error. The four
 * methods differ only in endpoint and request type; whetherDone adapts the caller's callback to
 * the raw answer, while onStart and onComplete are handed on as they are.
 */
#include "Features/Home/Activation/NotLinkWalletViewModel.h"

#include "Cores/Networking/API/Requests/RequestUpdateActiveWallet.h"
#include "Cores/Networking/ApiService.h"

// The error is passed on unchanged next to the flag, so a caller can tell the causes of a failure
// apart. The returned function owns its callback, which may therefore outlive this call.
static auto whetherDone(BaseViewModel::DoneCallback callback) {
    return [callback = std::move(callback)](const std::optional<QString>& body, const std::optional<AppError>& error) {
        callback(hasSucceeded(body, error), error);
    };
}

void NotLinkWalletViewModel::updateActiveWallet(DoneCallback callback, Hook onStart, Hook onComplete) {
    ApiService::UPDATE_ACTIVE_WALLET(RequestUpdateActiveWallet{true})
        .requestRawBody(whetherDone(callback), onStart, onComplete);
}

void NotLinkWalletViewModel::updateActiveWalletMerchant(DoneCallback callback, Hook onStart, Hook onComplete) {
    ApiService::UPDATE_ACTIVE_WALLET_ZJOY(RequestUpdateActiveWalletMerchant{true})
        .requestRawBody(whetherDone(callback), onStart, onComplete);
}

void NotLinkWalletViewModel::updateLinkAeltro(DoneCallback callback, Hook onStart, Hook onComplete) {
    ApiService::UPDATE_LINK_AELTRO(RequestUpdateLinkAeltro{true})
        .requestRawBody(whetherDone(callback), onStart, onComplete);
}

void NotLinkWalletViewModel::updateMigrateAeltro(DoneCallback callback, Hook onStart, Hook onComplete) {
    ApiService::UPDATE_MIGRATE_AELTRO(RequestUpdateMigrateAeltro{true})
        .requestRawBody(whetherDone(callback), onStart, onComplete);
}
