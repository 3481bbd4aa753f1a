/*
 * Registers NoneBillSavedTableCell through a static object, set up at program start.
 */
#include "Features/Bills/Lists/NoneBillSavedTableCell.h"

#include "Platform/UIKit/LayoutFile.h"

static const Registered<NoneBillSavedTableCell> registered;
