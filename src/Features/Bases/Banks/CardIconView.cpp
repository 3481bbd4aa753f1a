/*
 * Shows a logo and a name, and runs the closure from show() on a tap. setState() changes only the
 * looks, so the owner of the closure decides what a tap on a dimmed icon does.
 */
#include "Features/Bases/Banks/CardIconView.h"

#include "Features/Bases/Views/PressFeedback.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"

static const Registered<CardIconView> registered;

void CardIconView::awakeFromNib() {
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, [this] {
        showPressFeedback(*this);
        if (const auto action = onPress) action(); // a copy, as the row may be filled anew meanwhile
    })));
    clear();
}

void CardIconView::show(const QString& name, const QString& logoUrl, std::function<void()> onPress) {
    this->onPress = std::move(onPress);
    labelIcon->setText(name);
    imageIcon->setHidden(false);
    // Emptied first, so that a reused icon doesn't show the former logo while the new one loads.
    imageIcon->setImage(std::nullopt);
    loadUrl(*imageIcon, logoUrl);
}

void CardIconView::setState(bool isEnabled, bool isUnderMaintenance) {
    iconBox->setAlpha(isEnabled ? 1 : 0.3f);
    maintainView->setHidden(!isUnderMaintenance);
}

void CardIconView::clear() {
    show("", "", nullptr);
    // Has to follow show(), which makes the image visible.
    imageIcon->setHidden(true);
    setState(true);
}
