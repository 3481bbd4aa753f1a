/*
 * Writes the chip's text and sets its border both ways, so a reused chip loses the mark of an
 * earlier number.
 */
#include "Features/MobileTopup/TopupMobileSuggestContactSavedCell.h"

#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/LayoutFile.h"

static const Registered<TopupMobileSuggestContactSavedCell> registered;

void TopupMobileSuggestContactSavedCell::setData(const QString& text, bool isActive) {
    labelText->setText(text);
    viewBox->layer().setBorderWidth(isActive ? 1 : 0);
}
