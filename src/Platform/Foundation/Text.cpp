/*
 * Splits, counts and locates text by grapheme clusters, and wraps Qt's normalization, matching and
 * percent-encoding. The boundary finder starts at 0 and gives -1 after the last boundary, which
 * ends the loops.
 */
#include "Platform/Foundation/Text.h"

#include <QRegularExpression>
#include <QTextBoundaryFinder>
#include <QUrl>

namespace Text {

QStringList characters(const QString& text) {
    QStringList list;
    QTextBoundaryFinder finder(QTextBoundaryFinder::Grapheme, text);
    // For "a", "e", U+0301, "b" the boundaries are 1, 3 and 4, which gives three characters, the
    // second two units long.
    for (qsizetype start = 0, end; (end = finder.toNextBoundary()) > 0; start = end)
        list.append(text.mid(start, end - start));
    return list;
}

qsizetype count(const QString& text) {
    QTextBoundaryFinder finder(QTextBoundaryFinder::Grapheme, text);
    qsizetype count = 0;
    while (finder.toNextBoundary() > 0)
        ++count;
    return count;
}

qsizetype offset(const QString& text, qsizetype character) {
    QTextBoundaryFinder finder(QTextBoundaryFinder::Grapheme, text);
    qsizetype offset = 0;
    // In that same text, character 2 is at 3. Character 9 stops at the size, 4, before the finder
    // could give -1; a negative one gives 0.
    for (; character > 0 && offset < text.size(); --character)
        offset = finder.toNextBoundary();
    return offset;
}

QString withoutDiacritics(const QString& text) {
    // Form D splits a letter from its marks so that they can be removed; form C then joins again
    // what else was split, such as Hangul syllables.
    auto letters = text.normalized(QString::NormalizationForm_D);
    letters.removeIf([](QChar c) { return c.category() == QChar::Mark_NonSpacing; });
    return letters.normalized(QString::NormalizationForm_C);
}

bool matches(const QString& text, const QString& pattern) {
    return QRegularExpression(QRegularExpression::anchoredPattern(pattern)).match(text).hasMatch();
}

QString percentEncoded(const QString& text, const QByteArray& allowed) {
    return QString::fromLatin1(QUrl::toPercentEncoding(text, allowed));
}

}
