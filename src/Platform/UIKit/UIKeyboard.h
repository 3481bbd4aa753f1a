#pragma once

#include "Platform/UIKit/UIView.h"

// The place of the on-screen keyboard. A real keyboard needs none, so only a field's own input views are shown there.
class UIKeyboard {
public:
    // Both carry the end frame in the window, a QRectF.
    inline static const QString willShowNotification = "UIKeyboardWillShowNotification";
    inline static const QString willHideNotification = "UIKeyboardWillHideNotification";
    inline static const QString frameEndUserInfoKey = "UIKeyboardFrameEndUserInfoKey";

    static void show(UIWindow& window, const std::shared_ptr<UIView>& accessory, const std::shared_ptr<UIView>& input);
    static void hide();

    // Gives the focus to the text input after (or before) that one on its screen. False: there is none.
    static bool moveFocus(const UIView& from, int direction);
};
