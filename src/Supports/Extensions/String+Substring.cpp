/*
 * Translates character positions into UTF-16 offsets with Text::offset and lets QString cut there,
 * so that an emoji or an accented letter of several code units is not split.
 */
#include "Supports/Extensions/String+Substring.h"

#include "Platform/Foundation/Text.h"

qsizetype length(const QString& text) { return Text::count(text); }

QString subscript(const QString& text, qsizetype position) { return subscript(text, position, position + 1); }

QString subscript(const QString& text, qsizetype from, qsizetype to) {
    const auto start = Text::offset(text, from);
    const auto end = Text::offset(text, to);
    // A reversed range has to be caught here, because mid takes a length of -1 as "up to the end".
    return start < end ? text.mid(start, end - start) : QString();
}

QString substring(const QString& text, qsizetype fromIndex) { return text.mid(Text::offset(text, fromIndex)); }
QString substring(const QString& text, qsizetype fromIndex, qsizetype toIndex) {
    return subscript(text, fromIndex, toIndex);
}
QString substringTo(const QString& text, qsizetype toIndex) { return text.left(Text::offset(text, toIndex)); }

qsizetype indexInt(const QString& text, const QString& of) {
    // QString would find an empty text at 0; here it counts as absent.
    const auto found = of.isEmpty() ? -1 : text.indexOf(of);
    // indexOf counts UTF-16 units. After an emoji of two units and an "a", a "b" is at 3 for
    // QString but at position 2 here.
    return found < 0 ? -1 : Text::count(text.left(found));
}

QStringList unfoldSubSequences(const QString& text, qsizetype limitedTo) {
    if (text.isEmpty()) return {};
    // With a step below 1 the loop would not end, so the text stays in one piece.
    if (limitedTo < 1) return {text};
    QStringList pieces;
    const auto characters = Text::characters(text);
    for (qsizetype start = 0; start < characters.size(); start += limitedTo)
        pieces.append(characters.mid(start, limitedTo).join(QString()));
    return pieces;
}

QString inserting(const QString& text, const QString& separator, qsizetype every) {
    // The separator stands only between pieces: "1234567890" with a space every 4 gives "1234 5678
    // 90".
    return unfoldSubSequences(text, every).join(separator);
}
