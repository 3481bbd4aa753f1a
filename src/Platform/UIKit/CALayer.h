#pragma once

#include "Platform/UIKit/UIBezierPath.h"
#include "Platform/UIKit/UIColor.h"
#include "Platform/UIKit/UIView.h"

// What lies under and around the content of a view: background, rounded corners, border, shadow, mask and sublayers.
class CALayer : public NSObject {
public:
    using enum UIRectCorner;

    ~CALayer() override;

    double cornerRadius() const { return radius; } // does not clip by itself
    void setCornerRadius(double radius) { change(this->radius, radius); }
    void setMaskedCorners(int corners) { change(this->corners, corners); }
    double borderWidth() const { return border; }
    void setBorderWidth(double width) { change(border, width); }
    const UIColor& borderColor() const { return borderTint; }
    void setBorderColor(const UIColor& color) { change(borderTint, color); }
    const UIColor& backgroundColor() const { return background; } // apart from the view's own
    void setBackgroundColor(const UIColor& color) { change(background, color); }

    void setShadowColor(const UIColor& color) { change(shadow, color); }
    void setShadowOpacity(float opacity) { change(shadowAlpha, opacity); }
    void setShadowOffset(const QPointF& offset) { change(shadowDistance, offset); }
    void setShadowRadius(double radius) { change(shadowBlur, radius); }
    const std::optional<UIBezierPath>& shadowPath() const { return shadowShape; } // none: the layer's outline
    void setShadowPath(const std::optional<UIBezierPath>& path) { change(shadowShape, path); }

    // Those of its view, if it is the layer of one.
    const QRectF& frame() const { return view ? view->frame() : place; }
    void setFrame(const QRectF& frame);
    bool isHidden() const { return view ? view->isHidden() : hidden; }
    void setHidden(bool hidden);
    void setMasksToBounds(bool masks);

    // They lie above the layer's own background and below the view's content.
    const std::vector<std::shared_ptr<CALayer>>& sublayers() const { return children; }
    void addSublayer(const std::shared_ptr<CALayer>& layer);
    void removeFromSuperlayer();
    QString name;

    // The view shows only where this layer does, and nothing outside its bounds. It keeps the size that it was made
    // for.
    const std::shared_ptr<CALayer>& mask() const { return stencil; }
    void setMask(const std::shared_ptr<CALayer>& mask);

    // The outline of these bounds with the layer's corners.
    UIBezierPath outline(const QRectF& bounds) const { return UIBezierPath(bounds, radius, corners); }
    // Paints the layer and its sublayers with the origin at its top left corner.
    void render(QPainter& painter) const;

protected:
    // Painted under the view's content, above its background.
    virtual void draw(QPainter&, const QRectF& /* bounds */) const {}
    void setNeedsDisplay() const;
    template <class T> void change(T& member, const T& value) {
        if (member == value) return;
        member = value;
        setNeedsDisplay();
    }

private:
    friend class UIView;
    void paint(QPainter& painter) const; // where its frame puts it
    void drawGround(QPainter& painter, const QRectF& bounds, const UIColor& viewBackground) const;
    void drawShadow(QPainter& painter, const QRectF& bounds) const;
    void drawContent(QPainter& painter, const QRectF& bounds) const;
    void drawBorder(QPainter& painter, const QRectF& bounds) const;

    UIView* view = nullptr;
    CALayer* above = nullptr; // the one that this is a sublayer or the mask of
    std::vector<std::shared_ptr<CALayer>> children;
    std::shared_ptr<CALayer> stencil;
    QRectF place;
    double radius = 0;
    int corners = AllCorners;
    double border = 0;
    UIColor borderTint = UIColor::black;
    UIColor background;
    UIColor shadow = UIColor::black;
    float shadowAlpha = 0;
    QPointF shadowDistance{0, -3};
    double shadowBlur = 3;
    std::optional<UIBezierPath> shadowShape;
    bool hidden = false;
    bool clips = false;
};
