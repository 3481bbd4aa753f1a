#pragma once

#include <QStringList>

QString capitalizedSentence(const QString& text);
QStringList splitedText(const QString& text);

// "2023-12-18" becomes "18/12/2023".
QString reverseDateType(const QString& text);

// The first letters of all words, in lower case.
QString textVietTat(const QString& text);

// The first letters of a name's first and last word, in upper case.
QString getAcronyms(const QString& name);
