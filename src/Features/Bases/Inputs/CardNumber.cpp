/*
 * Cleans, groups and judges card and account numbers. An edit is applied to the text first; the
 * result is then stripped, checked for length and written anew, with the caret moved to suit the
 * new spaces. `enterCardOrAccount` hands over to `enterCard` as soon as the result looks like a
 * card.
 */
#include "Features/Bases/Inputs/CardNumber.h"

#include "Supports/Extensions/String+Encoding.h"
#include "Supports/Extensions/String+Pattern.h"
#include "Supports/Extensions/String+Substring.h"
#include "Supports/Texts/String+Texts.h"

namespace CardNumber {

using MultiLangueString::text;

static constexpr qsizetype maxAccountLength = 20;

static QString lettersAndDigits(QString number) {
    return number.removeIf([](QChar c) { return c.unicode() > 127 || !c.isLetterOrNumber(); });
}

// Separators are dropped first, so "97 04" counts as a card too.
bool isCard(const QString& number) { return lettersAndDigits(number).startsWith("9704"); }

QString digits(const QString& number) {
    return QString(number).removeIf([](QChar c) { return c < '0' || c > '9'; });
}

QString grouped(const QString& number) { return unfoldSubSequences(digits(number), 4).join(' '); }

bool hasPrefix(const QString& number, const QStringList& prefixes) {
    return std::ranges::any_of(prefixes, [&](const QString& prefix) { return number.startsWith(prefix); });
}

// An edit that starts where a space now stands needs its own caret. Typing 5 before the space of
// "9704 1234" gives "9704 5123 4": the 5 has moved one place to the right, and the caret goes with
// it. After a deletion the caret stays in front of the space.
static qsizetype caretInGroups(const TextEdit& edit, const QString& groups) {
    if (!edit.isInside() || groups.mid(edit.range.start, 1) != " ") return edit.caret();
    return edit.replacement.isEmpty() ? edit.range.start : edit.afterReplacement() + 1;
}

std::optional<RewrittenText> enterCard(const TextEdit& edit, qsizetype maxDigits) {
    const auto number = digits(edit.result());
    // An edit that shortens the text passes even above the limit, so a number that is too long can
    // still be deleted bit by bit.
    if (number.size() > maxDigits && !edit.shortens()) return std::nullopt;
    const auto groups = grouped(number);
    return RewrittenText{groups, caretInGroups(edit, groups)};
}

std::optional<RewrittenText> enterCardOrAccount(const TextEdit& edit, qsizetype maxDigits) {
    const auto number = lettersAndDigits(edit.result());
    // Comes before the account's length check, so a card is held to `maxDigits` and not to the 20
    // characters of an account.
    if (isCard(number)) return checkNumberOnly(edit.replacement) ? std::nullopt : enterCard(edit, maxDigits);
    if (number.size() > maxAccountLength && !edit.shortens()) return std::nullopt;
    if (retrictSpecialCharacter(edit.replacement)) return std::nullopt;
    return RewrittenText{number.toUpper(), edit.caret()};
}

QString lengthMessage(const QStringList& lengths) {
    if (lengths.isEmpty()) return String::msg_error_card_lenght();
    if (lengths.size() == 1) return addTextParam(String::msg_error_card_lenght_1(), lengths[0]);
    return addTextParam(String::msg_error_card_lenght_2(), lengths);
}

QString binMessage(const QStringList& binCodes) {
    QStringList endings;
    // The message names the last two digits of each prefix: 970499 is shown as 99.
    for (const auto& bin : binCodes) endings += bin.right(2);
    // A bank without BINs comes as no entry or as one empty entry.
    if (endings.join("").isEmpty()) return String::msg_error_card_invalid();
    return addTextParam(text(endings.size() == 1 ? StringVi::msg_error_bin_code : StringVi::msg_error_2_bin_code),
                        endings);
}

}
