#pragma once

#include "Platform/UIKit/UILabel.h"

// Draws its text inside a margin that its size doesn't count. No screen shows it.
class LabelWithInset : public UILabel {
public:
    double insetVerical = 0, insetHorizontal = 0;

    void drawText(QPainter& painter, const QRectF& rect) override;
    bool setAttribute(const QString& name, const QString& value) override;
};
