/*
 * Registers the cell that stands in for an empty list.
 */
#include "Features/Support/Rows/NotFoundLateSupportsCell.h"

static const Registered<NotFoundLateSupportsCell> registered;
