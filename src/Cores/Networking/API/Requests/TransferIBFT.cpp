/*
 * Finds a beneficiary's bank in the session's list and takes its icon from there.
 */
#include "Cores/Networking/API/Requests/TransferIBFT.h"

#include "Supports/Extensions/String+Substring.h"
#include "ZuvelaPay.h"

namespace TransferIBFT {

std::optional<ResponseSupportBankList::BankData> BeneficiaryBank::bankInfo() const {
    const auto& banks = ZPay::shared()->IBFT_BANKS;
    if (!banks) return std::nullopt;
    for (const auto& bank : *banks) {
        // An entry may carry several codes: "12&34" matches "34" but not "3". The short name must
        // agree too, so a shared code alone does not pick the bank.
        const auto hasCode = bank.binCode && bank.binCode->split('&').contains(bankCode);
        if (hasCode && bank.bankShortName == bankDetail.bankShortName) return bank;
    }
    return std::nullopt;
}

QString BeneficiaryBank::last4Digits() const { return substring(paymentNo, length(paymentNo) - 4); }

QString BeneficiaryBank::bankIcon() const {
    const auto bank = bankInfo();
    return bank ? bank->icon : "";
}

}
