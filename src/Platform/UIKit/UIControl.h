#pragma once

#include "Platform/UIKit/UIView.h"

// A view that the user operates. Actions get the control; they may also be called by code.
class UIControl : public UIView {
public:
    enum Event {
        TouchDown,
        TouchUpInside,
        TouchCancel,
        ValueChanged,
        EditingDidBegin,
        EditingChanged,
        EditingDidEnd,
        EditingDidEndOnExit,
    };

    // The target is weak: addTarget(this, &Screen::submit, UIControl::TouchUpInside). The action takes the control, as
    // its own class or a base of it, or nothing.
    template <class Target, class Sender> void addTarget(Target* target, void (Target::*action)(Sender*), Event event) {
        addAction(event, weakly(target, [=, this] { (target->*action)(static_cast<Sender*>(this)); }));
    }
    template <class Target> void addTarget(Target* target, void (Target::*action)(), Event event) {
        addAction(event, weakly(target, [=] { (target->*action)(); }));
    }
    void addAction(Event event, std::function<void()> action) { actions.emplace_back(event, std::move(action)); }
    void sendActions(Event event);

    bool isEnabled() const { return enabled; }
    virtual void setEnabled(bool enabled);

    // What a disabled control doesn't take goes to the views around it.
    bool handlesTouches() const override { return enabled; }
    void touchesBegan(const QPointF& point) override;
    void touchesEnded(const QPointF& point) override;
    void touchesCancelled() override { sendActions(TouchCancel); }
    bool setAttribute(const QString& name, const QString& value) override;

private:
    std::vector<std::pair<Event, std::function<void()>>> actions;
    bool enabled = true;
};
