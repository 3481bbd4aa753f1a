/*
 * Registers the bubble for the support's answers through a static object.
 */
#include "Features/Support/TicketDetail/IncommingMessageCell.h"

static const Registered<IncommingMessageCell> registered;
