#include "Features/Bases/Toasts/ToastLoadingView.h"

#include "Supports/Theme/ZPColor.h"

static const Registered<ToastLoadingView> registered;

void ToastLoadingView::show(UIView& owner, bool show, UIView* wider) {
    const auto asking = ::shared(&owner);
    if (!show) {
        if (this->owner.lock() == asking) removeFromSuperview();
        return;
    }
    this->owner = asking;
    loadingView->setColor(ZPColor::loadingColor.color());
    (wider ? *wider : owner).addSubview(::shared(this));
    fillSuperview();
}
