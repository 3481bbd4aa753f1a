#pragma once

#include "Features/Bases/ViewModels/BaseViewModel.h"

// Activates the wallet for the host's tenant. It is done only when an answer has come and carries no error.
class NotLinkWalletViewModel : public BaseViewModel {
public:
    void updateActiveWallet(DoneCallback callback, Hook onStart = {}, Hook onComplete = {}); // not called
    void updateActiveWalletMerchant(DoneCallback callback, Hook onStart = {}, Hook onComplete = {});
    void updateLinkAeltro(DoneCallback callback, Hook onStart = {}, Hook onComplete = {});
    void updateMigrateAeltro(DoneCallback callback, Hook onStart = {}, Hook onComplete = {});
};
