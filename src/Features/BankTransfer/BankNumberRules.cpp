/*
 * Checks a card or account number against the rules of one bank and returns the message to show,
 * or an empty string. The constructor splits the bank's texts at '&' into code lists and card
 * lengths for cardObjection and binOf. accountObjection instead picks an AccountRule for the bank,
 * and banks without one accept every account.
 */
#include "Features/BankTransfer/BankNumberRules.h"

#include "Features/Bases/Banks/BankInfo.h"
#include "Features/Bases/Inputs/CardNumber.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

using MultiLangueString::text;

namespace {

using Messages = ResponseAppConfig::BankAccountInline;
using MessageByBank = ResponseAppConfig::BankAccountAttribute;

// The two banks whose accounts have a length. Their own limits and the configuration's messages come first.
struct AccountRule {
    qint64 min, max;
    // Held by reference, so the string has to outlive the rule.
    const QString& tooShort;
    std::optional<ResponseAppConfig::BankMessage> MessageByBank::*configured;

    QString message(std::optional<MessageByBank> Messages::*kind, const QString& builtIn) const {
        const auto& config = ZPay::shared()->APP_CONFIG;
        const auto messages = config ? config->bankAccountInline.value_or(Messages()) : Messages();
        // kind picks the too-short or too-long group and configured picks the bank in it; a gap at
        // any level leads to the built-in text.
        const auto own = (messages.*kind).value_or(MessageByBank()).*configured;
        return own ? own->messageByLanguage() : text(builtIn);
    }
};

std::optional<AccountRule> accountRuleOf(const ResponseSupportBankList::BankData& bank) {
    if (bank.bankShortName == rawValue(SupportBanks::BIDV))
        return AccountRule{3, 14, StringVi::error_input_account_BIDV, &MessageByBank::bidv};
    if (bank.isHDBank()) return AccountRule{6, 15, StringVi::error_input_account_HDBank, &MessageByBank::hdb};
    return std::nullopt;
}

// A text that does not give a positive number counts as 16.
qint64 lengthOf(const QString& length) { return toInt(length) > 0 ? toInt(length) : 16; }

}

BankNumberRules::BankNumberRules(const ResponseSupportBankList::BankData& bank)
    : bank(bank), bins(bank.binCode.value_or("").split('&', Qt::SkipEmptyParts)),
      binCodeBlacklist(bank.binCodeBlacklist.value_or("").split('&', Qt::SkipEmptyParts)) {
    // An empty text still splits into one part, so first() and last() exist. "19&16" gives 16 and
    // 19, "19" gives 19 twice, and more than two parts keep the default 16.
    const auto lengths = bank.length.value_or("").split('&');
    if (lengths.size() > 2) return;
    minLengthBankCard = std::min(lengthOf(lengths.first()), lengthOf(lengths.last()));
    maxLengthBankCard = std::max(lengthOf(lengths.first()), lengthOf(lengths.last()));
}

std::optional<QString> BankNumberRules::binOf(const QString& card) const {
    using namespace CardNumber;
    const auto number = digits(card);
    if (number.size() < binLength || !hasPrefix(number, bins)) return std::nullopt;
    return number.left(binLength);
}

QString BankNumberRules::lengthMessage() const {
    QStringList lengths{string(minLengthBankCard), string(maxLengthBankCard)};
    // Equal limits are named once.
    lengths.removeDuplicates();
    return CardNumber::lengthMessage(lengths);
}

QString BankNumberRules::cardObjection(const QString& card) const {
    using CardNumber::binLength;
    const auto number = CardNumber::digits(card);
    if (number.size() < binLength) return lengthMessage();
    if (!binOf(number)) return CardNumber::binMessage(bins);
    if (CardNumber::hasPrefix(number, binCodeBlacklist)) return String::msg_error_card_blacklist();
    // A number of exactly binLength digits passes with no test of full length or checksum.
    if (number.size() == binLength) return {};
    // Only the two lengths count: with 16 and 19, a 17-digit number is refused.
    if (number.size() != minLengthBankCard && number.size() != maxLengthBankCard) return lengthMessage();
    return BankInfo::luhnCheck(number) ? QString() : String::msg_error_card_invalid();
}

QString BankNumberRules::accountObjection(const QString& account) const {
    const auto rule = bank ? accountRuleOf(*bank) : std::nullopt;
    if (!rule) return {};
    // A rule exists only when bank does. The bank's own limits come before the rule's; with BIDV's
    // 3 and 14, lengths 2 and 15 are refused.
    if (account.size() < bank->accMinLength.value_or(rule->min))
        return rule->message(&Messages::wrongMinCharacter, rule->tooShort);
    if (account.size() > bank->accMaxLength.value_or(rule->max))
        return rule->message(&Messages::maxCharacter, StringVi::error_input_card_number);
    return {};
}
