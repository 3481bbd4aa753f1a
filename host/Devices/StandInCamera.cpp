#include "Devices/StandInCamera.h"

#include "Platform/Foundation/Timer.h"
#include "Platform/UIKit/UIFont.h"

#include <QPainter>

// All figures are drawn around the origin.

static void fill(QPainter& painter, const QRectF& rect, double radius, const QColor& color) {
    painter.setPen(Qt::NoPen);
    painter.setBrush(color);
    painter.drawRoundedRect(rect, radius, radius);
}

static void write(QPainter& painter, const QRectF& rect, double size, const QColor& color, const QString& text) {
    painter.setPen(color);
    painter.setFont(UIFont::systemFont(size, UIFont::Weight::Bold).font());
    painter.drawText(rect, Qt::AlignCenter, text);
}

static void drawFace(QPainter& painter) {
    fill(painter, {-50, 130, 100, 120}, 0, "#D9A57E");     // neck
    fill(painter, {-270, 215, 540, 900}, 150, "#3F5C8C");  // shoulders
    fill(painter, {-165, -250, 330, 300}, 160, "#33271F"); // hair
    fill(painter, {-145, -175, 290, 350}, 145, "#F0C29E");
    for (const double x : {-75, 45}) fill(painter, {x, -45, 30, 30}, 15, "#33271F");
    painter.setPen(QPen(QColor("#A8553F"), 10, Qt::SolidLine, Qt::RoundCap));
    painter.drawArc(QRectF(-60, 20, 120, 85), 200 * 16, 140 * 16);
}

static void drawDocument(QPainter& painter) {
    fill(painter, {-270, -140, 540, 340}, 24, "#E3F1EC");
    write(painter, {-270, -130, 540, 70}, 44, "#C9252B", "SPECIMEN · MẪU");
    for (const int line : {0, 1, 2}) fill(painter, {-70, -35.0 + 42 * line, 310.0 - 50 * line, 18}, 9, "#9DB8AF");

    const QRectF portrait(-245, -45, 150, 200);
    fill(painter, portrait, 0, Qt::white);
    painter.save();
    painter.setClipRect(portrait);
    painter.translate(portrait.center());
    painter.scale(0.3, 0.3);
    drawFace(painter);
    painter.restore();
}

void StandInCamera::plugIn() {
    find = [findOwn = find](Position position) {
        const auto own = findOwn(position);
        return own ? own : std::make_shared<StandInCamera>(position);
    };
}

void StandInCamera::holdUp(const QImage& picture, const QPointF& place) {
    held = picture.scaled(440, 440, Qt::KeepAspectRatio);
    heldAt = {place.x() * pictureSize().width(), place.y() * pictureSize().height()};
}

void StandInCamera::start(std::function<void(const QImage&)> take) {
    stop();
    timer = Timer::scheduledTimer(0.2, true, [this, take] { take(nextPicture()); });
    if (onRunning) onRunning(this);
}

void StandInCamera::stop() {
    if (!timer) return;
    std::exchange(timer, nullptr)->invalidate();
    held = {};
    if (onRunning) onRunning(nullptr);
}

QImage StandInCamera::nextPicture() const {
    static int count = 0;
    const auto number = QString::number(++count);

    QImage picture(pictureSize(), QImage::Format_RGB32);
    picture.fill(QColor("#8C8378"));
    QPainter painter(&picture);
    if (!held.isNull()) {
        painter.drawImage(heldAt.toPoint() - held.rect().center(), held);
        write(painter, {heldAt + QPointF(-150, 240), QSizeF(300, 60)}, 44, Qt::white, number);
        return picture;
    }
    painter.setRenderHint(QPainter::Antialiasing);
    painter.translate(picture.rect().center());
    if (side == Position::Front) {
        painter.scale(-1, 1); // the user sees it as in a mirror
        drawFace(painter);
        write(painter, {-150, 250, 300, 60}, 44, Qt::white, number);
    } else {
        painter.translate(0, 8);
        painter.scale(0.9, 0.9); // fits the frame for a card, and the lower one for a visa
        drawDocument(painter);
        write(painter, {-70, 100, 310, 60}, 44, "#333333", number);
    }
    return picture;
}
