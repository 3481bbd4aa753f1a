/*
 * Dims a view at once and animates it back, holding off its touches for that time.
 */
#include "Features/Bases/Views/PressFeedback.h"

static constexpr double fadeTime = 0.3;

void showPressFeedback(UIView& view, std::function<bool()> isDisabled) {
    if (!view.isUserInteractionEnabled()) return;
    // Read before the dimming, so a view at 0.8 returns to 0.8 and not to full strength.
    const float alpha = view.alpha();
    view.setAlpha(0.3f);
    view.setUserInteractionEnabled(false);
    UIView::animate(
        fadeTime, [&] { view.setAlpha(alpha); }, weakly(&view, [&view, isDisabled = std::move(isDisabled)](bool) {
            // `isDisabled` is asked when the animation ends, so it reports the state of that
            // moment.
            view.setUserInteractionEnabled(!isDisabled || !isDisabled());
        }));
}
