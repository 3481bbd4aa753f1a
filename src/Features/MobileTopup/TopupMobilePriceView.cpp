/*
 * Fills a row of one or two pack tiles and marks the chosen one. setData() comes first, because
 * each tile keeps the pack it was given and activePack() compares those kept packs with the
 * owner's choice. A tap only reports its pack through the callback, so the colours stay as they
 * are until the owner answers with activePack().
 */
#include "Features/MobileTopup/TopupMobilePriceView.h"

#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<TopupMobilePriceView> registered;

void TopupMobilePriceView::setData(const Pack& price1, const std::optional<Pack>& price2, bool isData,
                                   const OnPress& onPress) {
    first.show(price1, isData, onPress);
    // Without a second pack the tile is hidden and keeps none, so holds() can't match it.
    second.box->setHidden(!price2);
    if (price2) second.show(*price2, isData, onPress);
}

void TopupMobilePriceView::activePack(const std::optional<Pack>& pack) {
    first.setChosen(first.holds(pack));
    second.setChosen(!first.holds(pack) && second.holds(pack));
}

void TopupMobilePriceView::Tile::show(const Pack& shown, bool isData, const OnPress& onPress) {
    pack = shown;
    label->setText(isData ? getString(shown.name).replace(" - ", "\n") : shown.name);
    label->setAttribute("font", isData ? "medium 13" : "medium 16");
    label->setTextAlignment(isData ? NSTextAlignment::Left : NSTextAlignment::Center);
    // This adds a recognizer and removes none, which is why a row is filled only once.
    content->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([=] { onPress(shown); }));
    if (shown.active != false) return;
    content->setUserInteractionEnabled(false);
    content->setAlpha(0.3f);
    maintainView->setHidden(false);
}

bool TopupMobilePriceView::Tile::holds(const std::optional<Pack>& other) const {
    // No choice matches no tile, so activePack() with an empty pack clears both.
    return pack && other && pack->name == other->name && pack->amount == other->amount;
}

void TopupMobilePriceView::Tile::setChosen(bool isChosen) {
    label->setTextColor((isChosen ? ZPColor::xqPrimaryBackground : ZPColor::xqBlack).color());
    box->layer().setBorderColor((isChosen ? ZPColor::xqPrimaryBackground : ZPColor::xqBorderCell).color());
}
