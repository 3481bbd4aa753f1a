/*
 * Lays the cover over a parent or removes it; it is added first because fillSuperview needs a
 * parent.
 */
#include "Features/Bases/Toasts/ToastLoadingView.h"

#include "Supports/Theme/ZPColor.h"

static const Registered<ToastLoadingView> registered;

void ToastLoadingView::show(UIView& parent, bool show) {
    if (!show) return removeFromSuperview();
    loadingView->setColor(ZPColor::loadingColor.color());
    parent.addSubview(::shared(this));
    fillSuperview();
}
