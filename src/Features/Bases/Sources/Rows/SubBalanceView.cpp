/*
 * Registers SubBalanceView by a static object; the class itself adds nothing.
 */
#include "Features/Bases/Sources/Rows/SubBalanceView.h"

static const Registered<SubBalanceView> registered;
