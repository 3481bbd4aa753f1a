#pragma once

#include "Platform/UIKit/UIView.h"

// A view that knows the corner radius that it was given. No screen shows it.
class UIViewX : public UIView {
public:
    double radius() const { return givenRadius; }
    void setRadius(double radius);
    bool setAttribute(const QString& name, const QString& value) override;

private:
    double givenRadius = 0;
};
