#include "Cores/Networking/API/Responses/ResponseLinkBank.h"

#include "Cores/Networking/API/Responses/LinkedBank.h"
#include "ZuvelaPay.h"

namespace BaseAPIResponse {

std::optional<ResponseSupportBankList::BankData> ResponseLinkBank::CardData::supportBank() const {
    return ZPay::shared()->getSupportBank(bankID, bankShortName.value_or(""));
}

QString ResponseLinkBank::CardData::last4Digits() const { return LinkedBank::last4Digits(cardNumber); }

bool ResponseLinkBank::CardData::isHDBank() const { return bankID.toLower() == ZPay::shared()->HDBankID.toLower(); }

bool ResponseLinkBank::CardData::isDirectBank() const { return LinkedBank::isDirect(channelID); }

// Linked cards say nothing of an outdated identity number.
QString ResponseLinkBank::CardData::statusErrMess() const {
    return status == "CMND_NOT_MATCHED" ? QString() : LinkedBank::statusMessage(status);
}

}
