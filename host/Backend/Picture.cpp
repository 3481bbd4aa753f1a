/*
 * Draws a picture from its path and returns it as PNG bytes. picture() splits the path at its
 * slashes, paints on a transparent image through one Canvas and saves the result to memory. The
 * text, the glyph and the width decide which of the Canvas's label, icon and banner is drawn.
 * Those build on fill, write and drawGlyph, which leave their pen, brush and font set on the
 * shared painter.
 */
#include "Backend/Picture.h"

#include "Backend/Backend.h"

#include <QBuffer>
#include <QFile>
#include <QPainter>
#include <QSvgRenderer>
#include <QUrl>

namespace {

struct Canvas {
    QPainter& painter;
    QRectF rect;
    QColor colour;

    void fill(const QBrush& brush, double radius = 0) const {
        painter.setPen(Qt::NoPen);
        painter.setBrush(brush);
        painter.drawRoundedRect(rect, radius, radius);
    }

    void write(const QString& text, const QRectF& place, int flags, double size) const {
        QFont font("KoHo");
        font.setBold(true);
        // The added 1 keeps the size above zero, as setPixelSize demands: a picture 1 high asks
        // for 1 / 5, which int() cuts to 0.
        font.setPixelSize(int(size) + 1);
        painter.setFont(font);
        painter.setPen(colour.lightnessF() > 0.7 ? QColor("#333333") : Qt::white);
        painter.drawText(place, flags, text);
    }

    void drawGlyph(const QString& name, const QColor& ink, const QPointF& centre, double size) const {
        QFile file(Backend::answersFolder() + "/../glyphs/" + name + ".svg");
        // Without a file of that name, or without a name, the rest of the picture stands as it is.
        if (!file.open(QFile::ReadOnly)) return;
        QSvgRenderer(file.readAll().replace("currentColor", ink.name().toLatin1()))
            .render(&painter, QRectF(centre - QPointF(size, size) / 2, QSizeF(size, size)));
    }

    // On a small one there is room for the initials.
    void drawLabel(const QString& text) const {
        fill(colour, std::min(rect.width(), rect.height()) * 0.2);
        if (rect.width() >= 200) return write(text, rect, Qt::AlignCenter, rect.height() / 5);
        QString initials;
        // "An Phu" gives "AP". Empty parts are skipped, so word[0] exists even where two spaces
        // meet.
        for (const auto& word : text.split(' ', Qt::SkipEmptyParts).mid(0, 2)) initials += word[0].toUpper();
        write(initials, rect, Qt::AlignCenter, rect.height() / 2);
    }

    void drawIcon(const QString& glyph) const {
        fill(QColor(colour.red(), colour.green(), colour.blue(), 34), rect.width() * 0.3);
        drawGlyph(glyph, colour, rect.center(), rect.width() * 0.52);
    }

    void drawBanner(const QString& text, const QString& glyph) const {
        QLinearGradient gradient(rect.topLeft(), rect.bottomRight());
        gradient.setStops({{0, colour}, {1, text.isEmpty() ? colour : colour.lighter(145)}});
        fill(gradient);
        // Counted from 0 and not from the corner of rect, which fits because picture() passes the
        // whole image. At 300x100 the drawing centres on x = 237 and the text runs from 33 to 186.
        const QPointF centre(rect.width() * 0.79, rect.height() / 2);
        // fill() has left the painter without a pen, so the circles get no outline.
        painter.setBrush(QColor(255, 255, 255, text.isEmpty() ? 70 : 24));
        for (const double radius : {0.32, 0.5, 0.72})
            painter.drawEllipse(centre, rect.height() * radius, rect.height() * radius);
        drawGlyph(glyph, Qt::white, centre, rect.height() * 0.36);
        write(text, rect.adjusted(rect.width() * 0.11, 0, -rect.width() * 0.38, 0), Qt::AlignVCenter | Qt::TextWordWrap,
              rect.height() / 7);
    }
};

}

QByteArray picture(const QString& path) {
    // The leading slash makes part 0 empty, so the size is part 2, the colour 3, the text 4 and
    // the glyph 5. value() gives an empty string for a part that is not there.
    const auto parts = path.split('/');
    const auto size = parts.value(2).split('x');
    // A side that is missing or no number reads as 0 and becomes 1, since a QImage with an empty
    // side cannot be painted on. 5000 becomes 2000.
    QImage image(std::clamp(size.value(0).toInt(), 1, 2000), std::clamp(size.value(1).toInt(), 1, 2000),
                 QImage::Format_ARGB32_Premultiplied);
    // A new QImage has undefined pixels, and those outside the rounded corners are never painted.
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    const Canvas canvas{painter, image.rect(), QColor('#' + parts.value(3))};
    const auto text = QUrl::fromPercentEncoding(parts.value(4).toUtf8()).replace('_', ' '), glyph = parts.value(5);
    if (!text.isEmpty() && glyph.isEmpty())
        canvas.drawLabel(text);
    else if (image.width() < 200)
        canvas.drawIcon(glyph);
    else
        canvas.drawBanner(text, glyph);
    painter.end();

    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QBuffer::WriteOnly);
    image.save(&buffer, "PNG");
    return bytes;
}
