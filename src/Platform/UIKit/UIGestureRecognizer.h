#pragma once

#include "Platform/UIKit/UIView.h"

class UIGestureRecognizer : public NSObject {
public:
    UIView* view() const { return owner.lock().get(); }

    bool isEnabled = true;
    // Off: runs beside the action of a control or the choice of a row that the same tap hits, and before it.
    bool cancelsTouchesInView = true;

private:
    friend class UIView;
    std::weak_ptr<UIView> owner;
};

class UITapGestureRecognizer : public UIGestureRecognizer {
public:
    UITapGestureRecognizer() = default;
    explicit UITapGestureRecognizer(std::function<void()> action) : action(std::move(action)) {}

    QPointF location(const UIView* view) const; // of the tap that is being handled

    std::function<void()> action;

private:
    friend class UIWindow;
    QPointF windowPoint;
};
