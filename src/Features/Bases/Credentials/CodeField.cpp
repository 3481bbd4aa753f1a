/*
 * Keeps a text field to at most six digits and paints them itself. Edits go through
 * shouldChange(), which filters the text and stores the result, while selectionChanged() holds the
 * caret at the end. Drawing reads the stored text and picks dots or boxes by showsDots, and
 * sizeThatFits() uses the same measures, so the two have to be changed together.
 */
#include "Features/Bases/Credentials/CodeField.h"

#include <QPainter>

static const Registered<CodeField> registered;

static constexpr double dotSize = 16, dotGap = 24, boxWidth = 48, boxGap = 8;
static const QColor line(0xC4, 0xC4, 0xCC);

CodeField::CodeField() {
    keyboardType = UIKeyboardType::NumberPad;
    isSecret = true;
}

// Applies the edit itself and returns false in both cases, so that the raw replacement isn't put
// in as well. With "12" in the field, pasting "3a4-5678" at the end gives "12345678" after
// filtering and "123456" after the cut.
bool CodeField::shouldChange(const UITextRange& range, const QString& replacement) {
    auto code = text();
    code.replace(range.start, range.length(), replacement);
    code.removeIf([](QChar c) { return c < '0' || c > '9'; });
    code.truncate(length);
    // A seventh digit or a letter leaves the code as it was, so listeners don't hear of it and a
    // full code isn't handled twice.
    if (code == text()) return false;
    setText(code);
    changed();
    return false;
}

void CodeField::selectionChanged() { setSelectedTextRange({text().size(), text().size()}); }

QSizeF CodeField::sizeThatFits(const QSizeF& available) {
    // Six dots take 6 * (16 + 24) - 24 = 216, as no gap follows the last one.
    if (showsDots) return {length * (dotSize + dotGap) - dotGap, 48};
    const double width = length * (boxWidth + boxGap) - boxGap;
    return {available.width() > 0 ? std::min(width, available.width()) : width, 52};
}

void CodeField::draw(QPainter& painter, const QRectF& bounds) {
    if (showsDots)
        drawDots(painter, bounds);
    else
        drawBoxes(painter, bounds);
}

void CodeField::drawDots(QPainter& painter, const QRectF& bounds) const {
    const auto tint = tintColor().color();
    QRectF dot(0, bounds.center().y() - dotSize / 2, dotSize, dotSize);
    for (int i = 0; i < length; ++i, dot.translate(dotSize + dotGap, 0)) {
        const bool isTyped = i < text().size();
        painter.setPen(QPen(isTyped ? tint : line, 1.5));
        painter.setBrush(isTyped ? tint : Qt::transparent);
        painter.drawEllipse(dot.adjusted(1, 1, -1, -1));
    }
}

void CodeField::drawBoxes(QPainter& painter, const QRectF& bounds) const {
    // The reverse of the sum in sizeThatFits(): a width of 328 gives (328 + 8) / 6 - 8 = 48 for a
    // box, and 280 gives 40.
    const double width = (bounds.width() + boxGap) / length - boxGap;
    QRectF box(0, 0, width, bounds.height());
    painter.setFont(font().font());
    for (int i = 0; i < length; ++i, box.translate(width + boxGap, 0)) {
        // Capped at the last box, which stays marked when the code is full.
        const bool isNext = isFirstResponder() && i == std::min<int>(text().size(), length - 1);
        painter.setPen(isNext ? QPen(tintColor().color(), 2) : QPen(line, 1));
        painter.setBrush(Qt::white);
        painter.drawRoundedRect(box.adjusted(1, 1, -1, -1), 8, 8);
        painter.setPen(textColor().color());
        painter.drawText(box, Qt::AlignCenter, text().mid(i, 1));
    }
}

bool CodeField::setAttribute(const QString& name, const QString& value) {
    if (name != "dots") return UITextField::setAttribute(name, value);
    showsDots = value == "true";
    return true;
}
