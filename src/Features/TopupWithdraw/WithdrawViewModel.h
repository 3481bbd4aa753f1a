#pragma once

#include "Features/TopupWithdraw/FundsViewModel.h"

struct WithdrawViewModelData {
    qint64 amount = 0;
    PaymentCard cardData; // that receives it
};

// Money from the wallet to a directly linked bank.
class WithdrawViewModel : public FundsViewModel {
public:
    void getListSof(qint64 amount, Callback<Sources> callback); // not called
    void goWithdraw(const WithdrawViewModelData& data, const PaymentReply& reply);
    void doWithdrawWithFaceId(const WithdrawViewModelData& data, const PaymentReply& reply);
};
