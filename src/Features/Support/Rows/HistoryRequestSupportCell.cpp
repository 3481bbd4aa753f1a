/*
 * Registers the table cell for a ticket through a static object.
 */
#include "Features/Support/Rows/HistoryRequestSupportCell.h"

static const Registered<HistoryRequestSupportCell> registered;
