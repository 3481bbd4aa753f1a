#pragma once

#include "Platform/Foundation/RawValue.h"

// Banks that the kit treats specially, by their short names.
enum class SupportBanks { HDBank, BIDV, NAPAS };
constexpr auto rawValues(SupportBanks) { return std::array{"HDBank", "BIDV", "NAPAS"}; }

// The status of a linked card or source of funds.
enum class BankStatus { ACTIVE, INACTIVE, NOT_SUPPORTED, NOT_ENOUGH_BALANCE, CMND_NOT_MATCHED, INVALID_NID, OTHER };
constexpr auto rawValues(BankStatus) {
    return std::array{"ACTIVE",           "INACTIVE",    "NOT_SUPPORTED", "NOT_ENOUGH_BALANCE",
                      "CMND_NOT_MATCHED", "INVALID_NID", "OTHER"};
}

// What the forms for bank accounts and cards have in common.
namespace BankInfo {

bool luhnCheck(const QString& number);

enum class CardDate { issue, expiry };

// "MM/YY" or "MMYY": a card is issued this month at the latest and expires this month at the earliest.
bool checkBankDateValidation(const QString& date, CardDate kind);

// The conditions for linking a BIDV account, as HTML.
QString defaultConditionLinkBIDV();

}
