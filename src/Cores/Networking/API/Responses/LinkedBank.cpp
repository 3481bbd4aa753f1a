/*
 * Answers questions about a bank, channel or card number from plain texts, taking only the
 * partner's id from the session.
 */
#include "Cores/Networking/API/Responses/LinkedBank.h"

#include "Supports/Extensions/String+Substring.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

namespace LinkedBank {

bool isPartner(const QString& bankID) { return bankID.toLower() == ZPay::shared()->HDBankID.toLower(); }

bool isDirectBank(const QString& bankID) { return isPartner(bankID) || bankID.toLower() == "bidv"; }

// Cuts first, then swaps the mask: "12345x78" gives "5*78". Only the lower-case "x" is replaced.
QString last4Digits(const QString& number) { return substring(number, length(number) - 4).replace('x', '*'); }

// An empty optional differs from both texts, so a missing channel counts as direct.
bool isDirectChannel(const std::optional<QString>& channel) { return channel != "ZUVELAPAY" && channel != "NAPAS"; }

QString statusMessage(const std::optional<QString>& status) {
    static const QMap<QString, QString> messages{
        {"INACTIVE", StringVi::bank_maintainance},
        {"NOT_SUPPORTED", StringVi::msg_bank_not_support},
        {"NOT_ENOUGH_BALANCE", StringVi::msg_ability_bank_balance},
        {"CMND_NOT_MATCHED", StringVi::need_update_id_card_msg},
        {"INVALID_NID", StringVi::need_update_id_card_msg},
    };
    // An unlisted status looks up as an empty text.
    return MultiLangueString::text(messages.value(status.value_or("")));
}

}
