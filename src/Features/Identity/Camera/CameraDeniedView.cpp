/*
 * Lays a notice over a parent view and reports its two buttons to a delegate, which is held weakly
 * and so must be kept alive elsewhere.
 */
#include "Features/Identity/Camera/CameraDeniedView.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Identity/Texts.h"

static const Registered<CameraDeniedView> registered;

void CameraDeniedView::awakeFromNib() {
    closeButton->addAction(UIControl::TouchUpInside, telling(&CameraDeniedViewDelegate::onPressCloseCameraDenied));
    loadView<CustomButtonView>()->addToParent(*settingsBox, String::kycOpenSettings(),
                                              telling(&CameraDeniedViewDelegate::onPressRequestCamera));
}

std::function<void()> CameraDeniedView::telling(void (CameraDeniedViewDelegate::*event)(UIView&)) {
    return weakly(this, [this, event] {
        // The buttons are wired in awakeFromNib, before addToParentView sets the delegate; looking
        // it up at each press makes that order work.
        if (const auto told = delegate.lock()) std::invoke(event, told, *this);
    });
}

void CameraDeniedView::addToParentView(UIView& parent, const std::weak_ptr<CameraDeniedViewDelegate>& delegate) {
    this->delegate = delegate;
    parent.addSubview(::shared(this));
    fillSuperview();
}
