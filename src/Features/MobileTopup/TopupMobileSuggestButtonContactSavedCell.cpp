/*
 * Registers the chip's class, which adds nothing to its base.
 */
#include "Features/MobileTopup/TopupMobileSuggestButtonContactSavedCell.h"

#include "Platform/UIKit/LayoutFile.h"

static const Registered<TopupMobileSuggestButtonContactSavedCell> registered;
