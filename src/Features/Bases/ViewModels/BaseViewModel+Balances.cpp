#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "ZuvelaPay.h"

namespace {

using Balance = std::optional<ResponseAccountBalance>;
using Hook = BaseViewModel::Hook;

// The session keeps each answer, also that there was none.
void loadBalance(const ApiCase& operation, Balance ZuvelaPay::*held,
                 const BaseViewModel::Callback<ResponseAccountBalance>& callback, const Hook& onStart,
                 const Hook& onComplete) {
    operation().request(dataFor<ResponseAccountBalance>([=](const auto& balance, const auto& error) {
                            if (onComplete) onComplete();
                            ZPay::shared().operator->()->*held = balance;
                            callback(balance, error);
                        }),
                        onStart);
}

}

void BaseViewModel::getAccountBalance(Callback<ResponseAccountBalance> callback, Hook onStart, Hook onComplete) {
    loadBalance(ApiService::BALANCE, &ZuvelaPay::BALANCE, callback, onStart, onComplete);
}

void BaseViewModel::getAccountSubBalance(Callback<ResponseAccountBalance> callback, Hook onStart, Hook onComplete) {
    loadBalance(ApiService::SUB_BALANCE, &ZuvelaPay::SUB_BALANCE, callback, onStart, onComplete);
}
