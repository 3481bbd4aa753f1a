#pragma once

#include <QStringList>
#include <optional>

inline QByteArray utf8Data(const QString& text) { return text.toUtf8(); }

// Nothing for bytes that are not UTF-8.
std::optional<QString> string(const QByteArray& data);

// 64 lower-case hexadecimal digits.
QString sha256(const QByteArray& data);
inline QString sha256(const QString& text) { return sha256(text.toUtf8()); }

// Puts the first value in place of "{s1}", the second in place of "{s2}" and so on.
QString addTextParam(const QString& text, const QStringList& values);
// Else a list of one value would be taken for a plain text, which is for "{s}".
inline QString addTextParam(const QString& text, std::initializer_list<QString> values) {
    return addTextParam(text, QStringList(values));
}
