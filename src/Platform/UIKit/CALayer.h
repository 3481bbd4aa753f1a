#pragma once

#include "Platform/UIKit/UIColor.h"
#include "Platform/UIKit/UIView.h"

#include <QPainterPath>

// What lies under and around the content of a view: background, rounded corners, border, shadow and mask.
class CALayer : public NSObject {
public:
    enum Corner { TopLeft = 1, TopRight = 2, BottomLeft = 4, BottomRight = 8, AllCorners = 15 };

    double cornerRadius() const { return radius; } // does not clip by itself
    void setCornerRadius(double radius) { change(this->radius, radius); }
    int maskedCorners() const { return corners; }
    void setMaskedCorners(int corners) { change(this->corners, corners); }
    double borderWidth() const { return border; }
    void setBorderWidth(double width) { change(border, width); }
    const UIColor& borderColor() const { return borderTint; }
    void setBorderColor(const UIColor& color) { change(borderTint, color); }
    const UIColor& backgroundColor() const { return background; } // apart from the view's own
    void setBackgroundColor(const UIColor& color) { change(background, color); }
    float opacity() const { return view ? view->alpha() : 1; }
    void setOpacity(float opacity) {
        if (view) view->setAlpha(opacity);
    }
    bool masksToBounds() const { return view && view->clipsToBounds(); }
    void setMasksToBounds(bool masks) {
        if (view) view->setClipsToBounds(masks);
    }

    const UIColor& shadowColor() const { return shadow; }
    void setShadowColor(const UIColor& color) { change(shadow, color); }
    float shadowOpacity() const { return shadowAlpha; }
    void setShadowOpacity(float opacity) { change(shadowAlpha, opacity); }
    QPointF shadowOffset() const { return shadowDistance; }
    void setShadowOffset(const QPointF& offset) { change(shadowDistance, offset); }
    double shadowRadius() const { return shadowBlur; }
    void setShadowRadius(double radius) { change(shadowBlur, radius); }

    // The outline of these bounds with the layer's corners.
    QPainterPath outline(const QRectF& bounds) const;

    // Painted under the view's content, above its background.
    virtual void draw(QPainter&, const QRectF& /* bounds */) {}

protected:
    template <class T> void change(T& member, const T& value) {
        if (member == value) return;
        member = value;
        if (view) view->setNeedsDisplay();
    }

private:
    friend class UIView;
    void drawShadow(QPainter& painter, const QRectF& bounds) const;

    UIView* view = nullptr;
    double radius = 0;
    int corners = AllCorners;
    double border = 0;
    UIColor borderTint = UIColor::black;
    UIColor background;
    UIColor shadow = UIColor::black;
    float shadowAlpha = 0;
    QPointF shadowDistance{0, -3};
    double shadowBlur = 3;
};
