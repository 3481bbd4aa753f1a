/*
 * Puts the message view over a parent, fills in its text and icon, and removes it two seconds
 * later. It has to be added before fillSuperview, which needs a parent.
 */
#include "Features/Bases/Toasts/ToastMessageView.h"

#include "Supports/Extensions/MainThread.h"

static const Registered<ToastMessageView> registered;

void ToastMessageView::addToParentView(UIView& parent, const ToastMessageViewData& data) {
    parent.addSubview(::shared(this));
    fillSuperview();
    injectData(data);
    delay(this, 2s, [this] { removeFromSuperview(); });
}

void ToastMessageView::injectData(const ToastMessageViewData& data) {
    labelMessage->setText(data.message);
    imageIcon->setImage(UIImage::named(data.icon));
}
