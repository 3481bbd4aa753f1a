#pragma once

#include "Platform/UIKit/UIGestureRecognizer.h"

// Dims a pressed view, which takes no touches until it is bright again, 0.3 seconds later; then it takes them unless it
// has been disabled meanwhile. A view that takes no touches now stays as it is.
void showPressFeedback(UIView& view, std::function<bool()> isDisabled = nullptr);

// A tap on the view dims it and goes at once to the owner's `onTapViewHandler`.
template <class Owner> void registerTapGesture(Owner* owner, UIView& view, bool enable = true) {
    view.setUserInteractionEnabled(enable);
    view.addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(owner, [owner, &view] {
        showPressFeedback(view);
        owner->onTapViewHandler(view);
    })));
}
