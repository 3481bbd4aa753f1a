/*
 * Stores a callback for taps and runs it through onTap, which dims and disables the label first
 * and restores it 300 ms later.
 */
#include "Supports/Controls/TapableLabel.h"

#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Supports/Extensions/MainThread.h"

static const Registered<TapableLabel> registered;

void TapableLabel::registerTap(std::function<void()> onTapCallback) {
    this->onTapCallback = std::move(onTapCallback);
    setUserInteractionEnabled(true);
    // Registering again swaps only the callback; a second recognizer would run it twice for one
    // tap.
    if (gestureRecognizers().empty())
        addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { onTap(); }));
}

void TapableLabel::onTap() {
    setAlpha(0.6f);
    setUserInteractionEnabled(false);
    delay(this, 300ms, [this] {
        setUserInteractionEnabled(true);
        setAlpha(1);
    });
    // The copy keeps the running function alive while it is replaced.
    if (const auto callback = onTapCallback) callback(); // which may register another
}
