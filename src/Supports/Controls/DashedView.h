#pragma once

#include "Platform/UIKit/CAShapeLayer.h"

// A view with a dashed outline. A layout file describes it by dashWidth, dashColor, dashLength, betweenDashesSpace and
// dashCornerRadius, which also clips what is in the view.
class DashedView : public UIView {
public:
    void layoutSubviews() override;
    bool setAttribute(const QString& name, const QString& value) override;

protected:
    std::shared_ptr<CALayer> makeLayer() override;

private:
    CAShapeLayer& dashBorder() { return static_cast<CAShapeLayer&>(layer()); }

    double dashLength = 0, betweenDashesSpace = 0;
};
