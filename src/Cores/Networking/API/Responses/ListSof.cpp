/*
 * Answers for a source of funds by handing its members to the session's bank list and the
 * `LinkedBank` helpers.
 */
#include "Cores/Networking/API/Responses/ListSof.h"

#include "Cores/Networking/API/Responses/LinkedBank.h"
#include "ZuvelaPay.h"

#include <QDateTime>

namespace ListSof {

std::optional<ResponseSupportBankList::BankData> BankData::supportBank() const {
    return ZPay::shared()->getSupportBank(bankId.value_or(""), bankShortName.value_or(""));
}

QString BankData::last4Digits() const { return LinkedBank::last4Digits(cardNumber.value_or("")); }

bool BankData::isDirectBank() const { return LinkedBank::isDirectChannel(channelId); }

QString BankData::statusErrMess() const { return LinkedBank::statusMessage(status); }

double BankData::linkTime() const {
    // Day before month, and without a zone, so the text is read as local time; one that does not
    // fit gives an invalid time.
    const auto time = QDateTime::fromString(createdAt.value_or(""), "dd-MM-yyyy HH:mm:ss");
    return time.isValid() ? double(time.toSecsSinceEpoch()) : 0;
}

}
