/*
 * Turns a chosen source into the fields of a paying bank, and holds an amount against the limits
 * for a payment from that source.
 */
#include "Features/Bases/Payment/OrderPayment.h"

#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Texts/String+Texts.h"

PayingBank payingBankOf(const ListSof::BankData& source) {
    return {getString(source.bankId), getString(source.bankToken), getString(source.cardNumber),
            getString(source.channelId)};
}

bool checkPaymentLimits(BaseViewController& screen, qint64 amount, const std::optional<ListSof::BankData>& source) {
    const auto limits = AmountLimits::of(source, TypeTransaction::PAYMENT);
    if (limits.admit(amount)) return true;
    // An amount below the minimum gets the first text, each other refusal the second. With a
    // minimum of 10,000, an amount of 9,999 is told that it is too small.
    screen.showAlertTypeSystem(amount < limits.min ? String::msg_transaction_amount_insufficient()
                                                   : String::so_tien_vuot_qua_han_muc_giao_dich());
    return false;
}
