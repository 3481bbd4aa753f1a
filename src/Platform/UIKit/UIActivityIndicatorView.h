#pragma once

#include "Platform/UIKit/UIView.h"

// Hidden while stopped. One of a layout file spins from the start, one made in code starts stopped.
class UIActivityIndicatorView : public UIView {
public:
    UIActivityIndicatorView();

    void startAnimating();
    void stopAnimating();
    bool isAnimating() const { return spins; }
    const UIColor& color() const { return tint; }
    void setColor(const UIColor& color);

    void awakeFromNib() override;
    void draw(QPainter& painter, const QRectF& bounds) override;
    QSizeF sizeThatFits(const QSizeF&) override { return {20, 20}; }
    bool setAttribute(const QString& name, const QString& value) override;

private:
    UIColor tint = UIColor::gray;
    bool spins = false;
    bool hiddenInFile = false;
};
