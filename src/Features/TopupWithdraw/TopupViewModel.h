#pragma once

#include "Features/TopupWithdraw/FundsViewModel.h"
#include "Features/TopupWithdraw/TopupType.h"

// Money from a linked bank or card into the wallet.
class TopupViewModel : public FundsViewModel {
public:
    // Active sources first; among them the directly linked ones, and the newest link before older ones.
    void getListSof(qint64 amount, Callback<Sources> callback); // not called

    // --- First requests
    void goTopupWithDirectBank(const TopupViewModelData& data, const PaymentReply& reply);
    void goTopupNapas(const TopupViewModelData& data, const PaymentReply& reply);
    void goTopupNapasFastPay(const TopupViewModelData& data, const PaymentReply& reply);
    void goTopupWithOTP(const TopupViewModelData& data, const PaymentReply& reply); // not called

    // --- The request that fits the kind. For `WithOTP` and `WithoutOTP` nothing is sent.
    void goTopup(const TopupViewModelData& data, TopupType topupType, const PaymentReply& reply);
    void doTopupWithFaceId(const TopupViewModelData& data, TopupType topupType, const PaymentReply& reply);
};
