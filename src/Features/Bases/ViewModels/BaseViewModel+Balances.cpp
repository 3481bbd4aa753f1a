/*
 * Asks for the balance of the wallet or of the bonus account and stores the answer in the session
 * before the caller gets it. Both methods share loadBalance and differ only in the operation and
 * the field they fill.
 */
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "ZuvelaPay.h"

using Hook = BaseViewModel::Hook;

// The session keeps each answer, also that there was none.
static void loadBalance(const ApiCase<>& operation, std::optional<ResponseAccountBalance>& held,
                        const BaseViewModel::Callback<ResponseAccountBalance>& callback, const Hook& onStart,
                        const Hook& onComplete) {
    // The answer may come after this function has returned, so the callback is copied; only held
    // is a reference, to a field of the shared session.
    operation().request(
        after(onComplete, dataFor<ResponseAccountBalance>([=, &held](const auto& balance, const auto& error) {
                  // Stored first, so a callback that reads the session finds the new value.
                  held = balance;
                  callback(balance, error);
              })),
        onStart);
}

void BaseViewModel::getAccountBalance(Callback<ResponseAccountBalance> callback, Hook onStart, Hook onComplete) {
    loadBalance(ApiService::BALANCE, ZPay::shared()->BALANCE, callback, onStart, onComplete);
}

void BaseViewModel::getAccountSubBalance(Callback<ResponseAccountBalance> callback, Hook onStart, Hook onComplete) {
    loadBalance(ApiService::SUB_BALANCE, ZPay::shared()->SUB_BALANCE, callback, onStart, onComplete);
}
