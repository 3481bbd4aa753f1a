#pragma once

#include <QList>
#include <QString>

// Vietnamese text with plain letters, in the same case.
QString textKhongDau(const QString& text);

// Where a typed key matches a text, without regard to accents and case: as a part of it, else as the initials of its
// words. Pairs of location and length; none when it does not match.
QList<std::pair<qsizetype, qsizetype>> search(const QString& text, const QString& key);
