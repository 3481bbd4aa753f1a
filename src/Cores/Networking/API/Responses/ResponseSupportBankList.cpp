#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"

#include "ZuvelaPay.h"

namespace {

bool isSame(const QString& one, const QString& other) { return one.toLower() == other.toLower(); }

}

bool ResponseSupportBankList::BankData::isHDBank() const { return isSame(bankID, ZPay::shared()->HDBankID); }

bool ResponseSupportBankList::BankData::isDirectBank() const {
    return (connectType && isSame(*connectType, "DIRECT")) || isHDBank() || isSame(bankID, "BIDV");
}

bool ResponseSupportBankList::BankData::isVisa() const { return isSame(bankID, "visa"); }

bool ResponseSupportBankList::BankData::isMastercard() const {
    return isSame(bankID, "mastercard") || isSame(bankID, "master");
}

bool ResponseSupportBankList::BankData::isJCB() const { return isSame(bankID, "jcb"); }
