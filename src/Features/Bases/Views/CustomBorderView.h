#pragma once

#include "Platform/UIKit/CAShapeLayer.h"

// A container with a thin grey outline, of which the top or the bottom can be left open. Its corner radius rounds the
// outline, and the background at the top. No screen shows it.
class CustomBorderView : public UIView {
public:
    enum class BorderSide { top, right, bottom, left, all };

    CustomBorderView();

    // Only for the top and the bottom; the other sides are always drawn.
    void removeBorderSide(BorderSide side);
    void layoutSubviews() override;

protected:
    std::shared_ptr<CALayer> makeLayer() override { return std::make_shared<CAShapeLayer>(); }

private:
    CAShapeLayer& shapeLayer() { return static_cast<CAShapeLayer&>(layer()); }

    BorderSide borderSide = BorderSide::all;
};
