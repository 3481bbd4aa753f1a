/*
 * Draws the password as a row of boxes and takes characters one by one until the row is full. The
 * setters only store state and ask for a redraw; draw combines it with the text.
 */
#include "Features/Account/Security/PasswordField.h"

#include "Platform/Foundation/Text.h"

#include <QPainter>

static const Registered<PasswordField> registered;

static constexpr double boxGap = 8, dotRadius = 6;
static const QColor boxFill(0xF0, 0xF1, 0xF4);

bool PasswordField::isFull() const { return Text::count(text()) >= length; }

void PasswordField::setMasked(bool masks) {
    this->masks = masks;
    setNeedsDisplay();
}

void PasswordField::setResultColor(const std::optional<UIColor>& color) {
    resultColor = color;
    setNeedsDisplay();
}

// An empty replacement counts 0 and passes, a paste of two characters doesn't. Once full, the
// field refuses deletions as well.
bool PasswordField::shouldChange(const UITextRange&, const QString& replacement) {
    return !isFull() && Text::count(replacement) <= 1;
}

void PasswordField::draw(QPainter& painter, const QRectF& bounds) {
    const auto characters = Text::characters(text());
    // Stops at the last box: with six characters the index is 5, not 6.
    const auto next = std::min<qsizetype>(characters.size(), length - 1);
    // Six boxes and five gaps fill the width: 352 gives (352 + 8) / 6 - 8 = 52, and 6 * 52 + 5 * 8
    // = 352.
    QRectF box(0, 0, (bounds.width() + boxGap) / length - boxGap, bounds.height());
    for (int i = 0; i < length; ++i, box.translate(box.width() + boxGap, 0)) {
        painter.setPen(resultColor.value_or(i == next ? tintColor() : UIColor::clear).color());
        painter.setBrush(boxFill);
        painter.drawRoundedRect(box.adjusted(0.5, 0.5, -0.5, -0.5), 8, 8);
        if (i < characters.size()) drawCharacter(painter, box, characters[i]);
    }
}

void PasswordField::drawCharacter(QPainter& painter, const QRectF& box, const QString& character) const {
    if (masks) {
        painter.setPen(Qt::NoPen);
        painter.setBrush(tintColor().color());
        return painter.drawEllipse(box.center(), dotRadius, dotRadius);
    }
    painter.setFont(font().font());
    painter.setPen(textColor().color());
    painter.drawText(box, Qt::AlignCenter, character);
}
