#pragma once

#include "Platform/UIKit/UITextField.h"

// Six characters of any kind, each in a box. They come and go one at a time, at the end.
class PasswordField : public UITextField {
public:
    static constexpr int length = 6;

    PasswordField() {
        keyboardType = UIKeyboardType::ASCIICapable;
        isSecret = true;
    }

    bool isFull() const;
    bool isMasked() const { return masks; }
    void setMasked(bool masks);
    // A border for all boxes. None: only the box that takes the next character has one, in the tint.
    void setResultColor(const std::optional<UIColor>& color);

    bool canBecomeFirstResponder() const override { return !isFull(); }
    void draw(QPainter& painter, const QRectF& bounds) override;

protected:
    bool shouldChange(const UITextRange& range, const QString& replacement) override;
    void selectionChanged() override { setSelectedTextRange({text().size(), text().size()}); }

private:
    void drawCharacter(QPainter& painter, const QRectF& box, const QString& character) const;

    bool masks = true;
    std::optional<UIColor> resultColor;
};
