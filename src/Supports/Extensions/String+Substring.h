#pragma once

#include <QStringList>

// Positions and lengths count user-perceived characters, and are clamped to the text.

qsizetype length(const QString& text);

// The character at a position, or the characters from one position up to another.
QString subscript(const QString& text, qsizetype position);
QString subscript(const QString& text, qsizetype from, qsizetype to);

QString substring(const QString& text, qsizetype fromIndex);
QString substring(const QString& text, qsizetype fromIndex, qsizetype toIndex);
QString substringTo(const QString& text, qsizetype toIndex);

// -1 when it does not occur.
qsizetype indexInt(const QString& text, const QString& of);

// Pieces of at most so many characters; the last may be shorter.
QStringList unfoldSubSequences(const QString& text, qsizetype limitedTo);
QString inserting(const QString& text, const QString& separator, qsizetype every);
