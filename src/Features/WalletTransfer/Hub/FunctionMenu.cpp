/*
 * Fills a menu row and passes a tap on it to `onPressMenu`. Loading sets up the shadow and the tap
 * gesture, then `initView` sets the texts, icons and separator, either directly or through
 * `addToParent`.
 */
#include "Features/WalletTransfer/Hub/FunctionMenu.h"

#include "Features/Bases/Views/PressFeedback.h"
#include "Supports/Extensions/UIView+Appearance.h"

static const Registered<FunctionMenu> registered;

void FunctionMenu::awakeFromNib() {
    setFaintShadow(*leftView, UIColor::black, 4);
    registerTapGesture(this, *this);
}

void FunctionMenu::initView(const QString& title, const std::optional<QString>& note, const Icon& leffIcon1,
                            const Icon& leffIcon2, bool showSeparator, const UIColor& arrowColor) {
    setTitle(title);
    noteLabel->setText(note);
    noteLabel->setHidden(!note);
    leftIcon1->setImage(leffIcon1);
    // The tile shows only for a first icon without a second. If both are given, the tile is hidden
    // and `leftIcon2` shows alone.
    leftView->setHidden(!leffIcon1 || leffIcon2);
    leftIcon2->setImage(leffIcon2);
    leftIcon2->setHidden(!leffIcon2);
    rightIcon->setTintColor(arrowColor);
    separator->setHidden(!showSeparator);
}

void FunctionMenu::addToParent(UIView& parent, const QString& title, const std::optional<QString>& note,
                               const Icon& leffIcon1, const Icon& leffIcon2, bool showSeparator,
                               const UIColor& arrowColor) {
    // The row must be in its parent before it can fill it.
    parent.addSubview(shared(this));
    fillSuperview();
    initView(title, note, leffIcon1, leffIcon2, showSeparator, arrowColor);
}

void FunctionMenu::onTapViewHandler(UIView&) {
    if (onPressMenu) onPressMenu();
}
