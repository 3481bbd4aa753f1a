/*
 * Delays the focus and decides when the time is up, not when it is asked for, whether the field's
 * screen is still on top.
 */
#include "Features/Bases/Inputs/LateFocus.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/ScreenStack.h"
#include "Platform/UIKit/UIWindow.h"

// The window's stack is compared with the outermost parent, because a field may sit in a nested
// screen. A field without a screen or a window doesn't count as covered.
static bool isCovered(const UIView& view) {
    const auto* screen = view.viewController();
    if (!screen || !view.window()) return false;
    while (screen->parent()) screen = screen->parent();
    return screen != view.window()->screens().top();
}

void focusLater(UIView& field, std::chrono::milliseconds time) {
    DispatchQueue::main().asyncAfter(std::chrono::duration<double>(time).count(), weakly(&field, [&field] {
                                         if (!isCovered(field)) field.becomeFirstResponder();
                                     }));
}
