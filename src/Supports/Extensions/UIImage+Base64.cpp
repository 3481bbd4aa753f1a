/*
 * Turns a picture into wrapped Base64 text and back.
 */
#include "Supports/Extensions/UIImage+Base64.h"

QString convertImageToBase64(const UIImage& image) {
    constexpr qsizetype lineLength = 64;
    const auto text = image.jpegData(0.8).value_or(QByteArray()).toBase64();
    QString lines;
    lines.reserve(text.size() + text.size() / lineLength + 1);
    for (qsizetype i = 0; i < text.size(); i += lineLength) {
        // Line feeds stand between lines only: 132 characters give lines of 64, 64 and 4, with
        // none at the end.
        if (i) lines += '\n';
        lines += QLatin1StringView(text).mid(i, lineLength);
    }
    return lines;
}

std::optional<UIImage> convertBase64ToImage(const QString& text) {
    return UIImage::fromData(QByteArray::fromBase64(text.toLatin1()));
}
