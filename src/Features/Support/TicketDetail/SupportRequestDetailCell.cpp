/*
 * Registers the cell for a ticket's summary through a static object.
 */
#include "Features/Support/TicketDetail/SupportRequestDetailCell.h"

static const Registered<SupportRequestDetailCell> registered;
