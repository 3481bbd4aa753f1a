#pragma once

#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Features/Bases/ViewModels/MerchantSofLoader.h"

// The payment of an order that the host app created.
class MerchantViewModel : public BaseViewModel, public MerchantSofLoader {
public:
    // The user's linked banks and cards, those that can pay the amount first.
    void getListSof(const QString& tenant, const QString& amount, MerchantSofLoader::Callback callback) override;
};
