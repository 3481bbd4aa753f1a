#pragma once

#include "Platform/UIKit/UIControl.h"

// Appears above a list that is pulled down. Its value changes when the user lets go there:
//     control->addTarget(this, &HomeScreen::onRefresh, UIControl::ValueChanged);
//     table->setRefreshControl(control);
class UIRefreshControl : public UIControl {
public:
    static constexpr double height = 60;

    bool isRefreshing() const { return refreshing; }
    void endRefreshing();
    void pulled(); // by the scroll view

    bool handlesTouches() const override { return false; }
    void draw(QPainter& painter, const QRectF& bounds) override;

private:
    bool refreshing = false;
};
