/*
 * Registers `BillDetailRow` by means of a static object.
 */
#include "Features/Bills/BillDetailRow.h"

static const Registered<BillDetailRow> registered;
