/*
 * Decodes UTF-8 strictly, hashes bytes to hexadecimal text and fills numbered placeholders.
 */
#include "Supports/Extensions/String+Encoding.h"
#include "Supports/Texts/String+Texts.h"

#include <QCryptographicHash>
#include <QRegularExpression>
#include <QStringDecoder>

std::optional<QString> string(const QByteArray& data) {
    // Stateless makes a sequence that is cut off at the end an error, instead of keeping it for a
    // next block.
    QStringDecoder decoder(QStringDecoder::Utf8, QStringDecoder::Flag::Stateless);
    // The type matters: Qt decodes only on the conversion to QString, and hasError knows nothing
    // before that.
    const QString text = decoder(data);
    if (decoder.hasError()) return std::nullopt;
    return text;
}

QString sha256(const QByteArray& data) {
    return QString::fromLatin1(QCryptographicHash::hash(data, QCryptographicHash::Sha256).toHex());
}

// In one pass, so that a value that looks like a placeholder stays as it is.
QString addTextParam(const QString& text, const QStringList& values) {
    static const QRegularExpression placeholder("\\{s([1-9][0-9]*)\\}");
    QString result;
    qsizetype done = 0;
    for (auto matches = placeholder.globalMatch(text); matches.hasNext();) {
        const auto match = matches.next();
        const auto number = match.captured(1).toInt();
        // A placeholder without a value stays, since "done" does not move past it: "{s3} {s1}"
        // with the single value "a" gives "{s3} a". A number too large for an int is read as 0 and
        // stays too.
        if (number < 1 || number > values.size()) continue;
        result += text.mid(done, match.capturedStart() - done) + values[number - 1];
        done = match.capturedEnd();
    }
    return result + text.mid(done);
}
