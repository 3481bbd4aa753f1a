/*
 * Holds the typing rules for each kind of field. `textFieldShouldChangeCharacters` packs the
 * change into a `TextEdit` and picks a handler by `type`. The handlers for cards, dates and
 * amounts write the field themselves, call `announce` and return false, so that the field doesn't
 * apply the edit a second time. Free text is just allowed or refused.
 */
#include "Features/Bases/Amounts/AmountEntry.h"
#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Banks/BankInfo.h"
#include "Features/Bases/Inputs/CardNumber.h"
#include "Features/Bases/Inputs/DateEntry.h"
#include "Features/Bases/Inputs/InputInfomationView.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Extensions/String+Pattern.h"
#include "Supports/Extensions/String+Search.h"
#include "Supports/Texts/String+Texts.h"

using enum InputInfomationView::InputType;
bool InputInfomationView::textFieldShouldChangeCharacters(UITextField* field, const UITextRange& range,
                                                          const QString& replacement) {
    const TextEdit edit{field->text(), range, replacement};
    switch (type) {
    case card_number:
    case card_account:
        return handleInputCard(edit);
    case issue_date:
    case expired_date:
        return handleInputDate(edit);
    case amount_ibft:
    case amount_transfer:
    case amount_payment:
        return handleInputAmount(edit);
    default:
        return handleInputText(edit);
    }
}

bool InputInfomationView::handleInputCard(const TextEdit& edit) {
    const auto enter = type == card_number ? CardNumber::enterCard : CardNumber::enterCardOrAccount;
    const auto entry = enter(edit, maxCardDigits());
    // A refused edit leaves the field and its message as they were, and the delegate isn't told.
    if (!entry) return false;
    const bool isCard = type == card_number || CardNumber::isCard(entry->text);
    // The message and the text are both set before `announce`, since the delegate may read either
    // of them. An account has no check here, so a message left over from a card is cleared.
    setErrorMsg(isCard ? cardObjection(entry->text) : std::nullopt);
    entry->writeTo(*contentTextField);
    announce(entry->text);
    return false;
}

// The first objection wins, so the order decides what the user reads. Below six digits the prefix
// can't be judged yet and the length is named; the Luhn check comes last, on a number whose prefix
// and length are accepted.
std::optional<QString> InputInfomationView::cardObjection(const QString& input) const {
    using namespace CardNumber;
    const auto number = digits(input);
    if (number.size() < binLength) return lengthMessage(arrayBankLenght);
    if (!hasPrefix(number, binCodes)) return binMessage(binCodes);
    if (hasPrefix(number, binCodeBlacklist)) return String::msg_error_card_blacklist();
    // Lengths are compared as texts: 16 digits need an entry that is exactly "16".
    if (!arrayBankLenght.contains(QString::number(number.size()))) return lengthMessage(arrayBankLenght);
    if (!BankInfo::luhnCheck(number)) return String::msg_error_card_invalid();
    return std::nullopt;
}

bool InputInfomationView::handleInputDate(const TextEdit& edit) {
    // Both date kinds are typed as "MM/yy" here.
    const auto entry = DateEntry::enter(edit, DateEntry::onCard);
    if (!entry) return false;
    entry->writeTo(*contentTextField);
    announce(entry->text);
    return false;
}

// Both limits are themselves allowed: with a minimum of 10000, 10000 passes and 9999 doesn't.
static std::optional<QString> amountObjection(qint64 amount, const AmountLimits& limits) {
    if (amount < limits.min) return String::giao_dich_toi_thieu() + " " + money(limits.min);
    if (amount > limits.max) return String::giao_dich_toi_da() + " " + delimiter(limits.max);
    return std::nullopt;
}

bool InputInfomationView::handleInputAmount(const TextEdit& edit) {
    constexpr qsizetype maxLength = 11; // "999.999.999"
    if (!edit.fits(maxLength)) return false;
    const AmountEntry entry(edit);
    ownValue = entry.text;
    entry.writeTo(*contentTextField);
    checkAmount(entry.amount);
    announce(entry.text);
    return false;
}

// `amount_payment` has no limits here, so its message stays as the owner has set it.
void InputInfomationView::checkAmount(qint64 amount) {
    using namespace Config;
    if (type == amount_ibft) setErrorMsg(amountObjection(amount, {minTransferIBFTLimit(), maxTransferIBFTLimit()}));
    if (type == amount_transfer) setErrorMsg(amountObjection(amount, {minTransferLimit(), maxTransferLimit()}));
}

// Unlike typing, this doesn't tell the delegate.
void InputInfomationView::setAmount(qint64 amount) {
    setValue(delimiter(amount));
    checkAmount(amount);
}

bool InputInfomationView::handleInputText(const TextEdit& edit) const {
    // Without a limit the answer is yes at once, so the character rules for `name` and `passport`
    // hold only when `maxLenght` is set.
    if (!maxLenght) return true;
    if (!edit.fits(*maxLenght)) return false;
    // Accents are removed for the test alone, so that accented letters aren't taken for special
    // characters; the field keeps them.
    if (type == name) return !retrictSpecialCharacterWithSpace(textKhongDau(edit.replacement));
    if (type == passport) return !retrictSpecialCharacter(edit.replacement);
    return true;
}
