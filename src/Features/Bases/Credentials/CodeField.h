#pragma once

#include "Platform/UIKit/UITextField.h"

// A code of six digits: a one-time code in boxes, or a PIN as dots. Whatever is typed or pasted, only digits get in,
// and they come and go at the end.
class CodeField : public UITextField {
public:
    static constexpr int length = 6;

    CodeField();
    bool isFull() const { return text().size() == length; }

    void draw(QPainter& painter, const QRectF& bounds) override;
    QSizeF sizeThatFits(const QSizeF& available) override;
    bool setAttribute(const QString& name, const QString& value) override; // dots="true"

protected:
    bool shouldChange(const UITextRange& range, const QString& replacement) override;
    void selectionChanged() override;

private:
    void drawDots(QPainter& painter, const QRectF& bounds) const;
    void drawBoxes(QPainter& painter, const QRectF& bounds) const;

    bool showsDots = false;
};
