#include "Backend/Picture.h"

#include <QBuffer>
#include <QPainter>

QByteArray picture(const QString& path) {
    const auto parts = path.split('/');
    const auto size = parts.value(2).split('x');
    QImage image(std::clamp(size.value(0).toInt(), 1, 2000), std::clamp(size.value(1).toInt(), 1, 2000),
                 QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    const QColor colour('#' + parts.value(3));
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(colour);
    const double radius = std::min(image.width(), image.height()) * 0.2;
    painter.drawRoundedRect(image.rect(), radius, radius);
    // On a small one there is room for the initials.
    const auto text = QString(parts.value(4)).replace('_', ' ');
    QString shown = text;
    if (image.width() < 200) {
        shown.clear();
        for (const auto& word : text.split(' ', Qt::SkipEmptyParts).mid(0, 2)) shown += word[0].toUpper();
    }
    QFont font;
    font.setBold(true);
    font.setPixelSize(image.height() / (shown == text ? 5 : 2) + 1);
    painter.setFont(font);
    painter.setPen(colour.lightnessF() > 0.7 ? QColor("#333333") : Qt::white);
    painter.drawText(image.rect(), Qt::AlignCenter, shown);
    painter.end();

    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QBuffer::WriteOnly);
    image.save(&buffer, "PNG");
    return bytes;
}
