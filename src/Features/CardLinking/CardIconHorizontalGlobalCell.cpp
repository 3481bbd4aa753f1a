/*
 * Reports a tapped icon as a scheme name: awakeFromNib tags each icon with its index, and the
 * handler looks that tag up in schemes.
 */
#include "Features/CardLinking/CardIconHorizontalGlobalCell.h"

static const Registered<CardIconHorizontalGlobalCell> registered;

void CardIconHorizontalGlobalCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    for (qint64 tag = 0; auto& icon : icons) {
        icon->setTag(tag++);
        registerTapGesture(*icon);
    }
}

void CardIconHorizontalGlobalCell::onTapViewHandler(UIView& icon) {
    if (const auto listener = delegate.lock()) listener->onPressIconAddGlobalBank(schemes[icon.tag()]);
}
