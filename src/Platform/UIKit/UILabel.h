#pragma once

#include "Platform/UIKit/TextLayout.h"
#include "Platform/UIKit/UIView.h"

// A text that is shown, centred vertically. Touches go through it until interaction is turned on.
class UILabel : public UIView {
public:
    UILabel();

    const QString& text() const { return content.string(); } // null when there is none
    void setText(const std::optional<QString>& text);        // drops all attributes
    const NSAttributedString& attributedText() const { return content; }
    void setAttributedText(const std::optional<NSAttributedString>& text);

    // What the attributes leave open. None sets the default.
    const UIFont& font() const { return textStyle.font; }
    void setFont(const std::optional<UIFont>& font);
    const UIColor& textColor() const { return color; }
    void setTextColor(const std::optional<UIColor>& color);
    NSTextAlignment textAlignment() const { return textStyle.alignment; }
    void setTextAlignment(NSTextAlignment alignment);
    int numberOfLines() const { return textStyle.numberOfLines; } // 0: any number
    void setNumberOfLines(int lines);
    NSLineBreakMode lineBreakMode() const { return textStyle.lineBreakMode; }
    // Replaces all attributes by this one.
    void setLineHeightMultiple(double multiple);

    // The character nearest to a point of this view; -1 without text.
    qsizetype characterAt(const QPointF& point) const;
    bool isTruncated() const;

    virtual void drawText(QPainter& painter, const QRectF& rect);
    void draw(QPainter& painter, const QRectF& bounds) override;
    QSizeF sizeThatFits(const QSizeF& available) override;
    double baseline(const QSizeF& size) override;
    bool setAttribute(const QString& name, const QString& value) override;

private:
    TextLayout layout(const QSizeF& size) const;
    template <class T> void change(T& member, const T& value);

    NSAttributedString content;
    TextStyle textStyle;
    UIColor color = UIColor::black;
};
