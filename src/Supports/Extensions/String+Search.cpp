/*
 * Compares a key with a text after reducing both to plain lower-case letters, first as a
 * substring, then against the initials of the words.
 */
#include "Supports/Extensions/String+Search.h"

#include "Platform/Foundation/Text.h"
#include "Supports/Extensions/String+Substring.h"
#include "Supports/Extensions/String+Words.h"

QString textKhongDau(const QString& text) {
    // In Unicode these two are letters of their own and not a "d" with a mark, so they need their
    // own replacement.
    return Text::withoutDiacritics(text).replace(QChar(0x111), 'd').replace(QChar(0x110), 'D');
}

QList<std::pair<qsizetype, qsizetype>> search(const QString& text, const QString& key) {
    const auto wanted = textKhongDau(key).toLower().trimmed();
    if (wanted.isEmpty()) return {};
    const auto plain = textKhongDau(text).toLower();
    if (const auto found = plain.indexOf(wanted); found >= 0) return {{found, wanted.size()}};

    const auto first = indexInt(textVietTat(plain), wanted);
    if (first < 0) return {};
    // For "Le Van Nam" and "vn", the initials "lvn" match at 1, so words 1 and 2 give the pairs
    // (3, 1) and (7, 1).
    const auto last = first + length(wanted) - 1;
    QList<std::pair<qsizetype, qsizetype>> matches;
    qsizetype location = 0;
    const auto words = splitedText(plain);
    for (qsizetype i = 0; i <= last && i < words.size(); ++i) {
        if (i >= first) matches.append({location, 1});
        location += length(words[i]) + 1;
    }
    return matches;
}
