#pragma once

#include "Platform/UIKit/UIView.h"

// A handle on one size or distance of a view: width, height, top, bottom, leading, trailing, centerX or centerY.
// Layout files name it beside the value (height="48" heightId="topupHeight").
class NSLayoutConstraint : public NSObject {
public:
    NSLayoutConstraint() = default;
    NSLayoutConstraint(UIView* view, const QString& attribute);

    double constant() const { return value; }
    void setConstant(double constant);
    const QString& firstAttribute() const { return attribute; }

private:
    std::weak_ptr<UIView> view;
    QString attribute;
    double value = 0;
};
