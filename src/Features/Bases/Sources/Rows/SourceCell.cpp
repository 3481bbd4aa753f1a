/*
 * Holds the looks that rows of sources share. A fill calls startAfresh, which stores the theme and
 * the reason; isSelectedMethod and setDisable then read them, so they have to come later.
 */
#include "Features/Bases/Sources/Rows/SourceCell.h"

#include "Platform/UIKit/CALayer.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Theme/ZPColor.h"

SourceCell::Theme SourceCell::Theme::ofTenant() {
    const auto color = ZPColor::xqSelectedCell.color();
    return {.borderSelectedColor = color,
            .radioSelectedColor = color,
            .iconWalletWidth = Config::merchant() == MERCHANT::ZuvelaPay ? 34.0 : 44.0};
}

void SourceCell::isSelectedMethod(bool selected) {
    // The empty ring of an unselected row is this border; the mark takes its place when selected.
    selectView->layer().setBorderWidth(selected ? 0 : 1);
    imvSelected->setHidden(!selected);
    imvSelected->setTintColor(theme.radioSelectedColor);
    contentBankView->layer().setBorderColor(selected ? theme.borderSelectedColor : theme.borderColor);
}

void SourceCell::setDisable(bool disable) {
    // A disabled row also stops taking touches, buttons inside it included.
    setUserInteractionEnabled(!disable);
    bodyView->setAlpha(disable ? 0.5f : 1);
    lblStatusAbility->setText(disable ? statusAbilityString : "");
}

void SourceCell::startAfresh(const Theme& theme, double leading, const QString& statusAbility) {
    this->theme = theme;
    contentBankView->setStyle("marginHorizontal", leading);
    statusAbilityString = statusAbility;
    // Named with its class so that a subclass's override doesn't run in the middle of a fill.
    SourceCell::setDisable(false);
}
