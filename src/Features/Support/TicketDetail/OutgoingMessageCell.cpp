/*
 * Registers the bubble for the user's messages through a static object.
 */
#include "Features/Support/TicketDetail/OutgoingMessageCell.h"

static const Registered<OutgoingMessageCell> registered;
