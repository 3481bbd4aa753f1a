/*
 * Registers a table cell without content through a static object.
 */
#include "Features/Ticket/XQAPaymentInforDetailCell.h"

static const Registered<XQAPaymentInforDetailCell> registered;
