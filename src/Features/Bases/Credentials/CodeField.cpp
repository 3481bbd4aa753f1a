#include "Features/Bases/Credentials/CodeField.h"

#include <QPainter>

static const Registered<CodeField> registered;

CodeField::CodeField() { keyboardType = UIKeyboardType::NumberPad; }

bool CodeField::shouldChange(const UITextRange& range, const QString& replacement) {
    auto code = text();
    code.replace(range.start, range.length(), replacement);
    code.removeIf([](QChar c) { return c < '0' || c > '9'; });
    code.truncate(length);
    if (code == text()) return false;
    setText(code);
    changed();
    return false;
}

void CodeField::selectionChanged() { setSelectedTextRange({text().size(), text().size()}); }

QSizeF CodeField::sizeThatFits(const QSizeF&) {
    return showsDots ? QSizeF(6 * 16 + 5 * 24, 48) : QSizeF(6 * 44 + 5 * 8, 52);
}

void CodeField::draw(QPainter& painter, const QRectF& bounds) {
    painter.setPen(Qt::NoPen);
    painter.setBrush(tintColor().color());
    for (int i = 0; i < text().size(); ++i)
        painter.drawEllipse(QRectF(bounds.left() + i * 40, bounds.center().y() - 8, 16, 16));
}

bool CodeField::setAttribute(const QString& name, const QString& value) {
    if (name != "dots") return UITextField::setAttribute(name, value);
    showsDots = value == "true";
    return true;
}
