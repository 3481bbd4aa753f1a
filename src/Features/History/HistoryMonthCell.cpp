/*
 * Only registers the cell; its title setter is inline in the header.
 */
#include "Features/History/HistoryMonthCell.h"

static const Registered<HistoryMonthCell> registered;
