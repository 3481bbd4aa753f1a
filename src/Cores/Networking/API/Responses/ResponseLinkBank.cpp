#include "Cores/Networking/API/Responses/ResponseLinkBank.h"

#include "Cores/Networking/API/Responses/LinkedBank.h"
#include "ZuvelaPay.h"

namespace BaseAPIResponse {

std::optional<ResponseSupportBankList::BankData> ResponseLinkBank::CardData::supportBank() const {
    return ZPay::shared()->getSupportBank(bankID, bankShortName.value_or(""));
}

QString ResponseLinkBank::CardData::last4Digits() const { return LinkedBank::last4Digits(cardNumber); }

bool ResponseLinkBank::CardData::isHDBank() const { return LinkedBank::isPartner(bankID); }

bool ResponseLinkBank::CardData::isDirectBank() const { return LinkedBank::isDirectChannel(channelID); }

// Linked cards are silent about an identity number that does not match.
QString ResponseLinkBank::CardData::statusErrMess() const {
    return status == "CMND_NOT_MATCHED" ? QString() : LinkedBank::statusMessage(status);
}

}
