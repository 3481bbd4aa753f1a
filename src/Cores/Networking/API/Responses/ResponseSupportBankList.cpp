#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"

#include "Cores/Networking/API/Responses/LinkedBank.h"

bool ResponseSupportBankList::BankData::isHDBank() const { return LinkedBank::isPartner(bankID); }

bool ResponseSupportBankList::BankData::isDirectBank() const {
    return connectType.value_or("").toLower() == "direct" || LinkedBank::isDirectBank(bankID);
}

bool ResponseSupportBankList::BankData::isVisa() const { return bankID.toLower() == "visa"; }

bool ResponseSupportBankList::BankData::isMastercard() const {
    const auto id = bankID.toLower();
    return id == "mastercard" || id == "master";
}

bool ResponseSupportBankList::BankData::isJCB() const { return bankID.toLower() == "jcb"; }
