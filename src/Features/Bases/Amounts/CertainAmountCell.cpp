/*
 * Writes an amount into a preset tile and paints the tile as chosen or not.
 */
#include "Features/Bases/Amounts/CertainAmountCell.h"

#include "Platform/UIKit/CALayer.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<CertainAmountCell> registered;

void CertainAmountCell::setupData(qint64 amount) { lblAmount->setText(delimiter(amount)); }

void CertainAmountCell::isSelectedAmount(bool selected) {
    // Either state sets all three properties, because a reused tile still wears the look of the
    // item it showed before.
    contentAmountView->setBackgroundColor(selected ? ZPColor::selectedCellBackground.color() : UIColor::white);
    contentAmountView->layer().setBorderWidth(selected ? 0 : 1);
    lblAmount->setTextColor(hex2UIColor(selected ? "FFFFFF" : "333333"));
}
