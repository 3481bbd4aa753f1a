/*
 * Registers SubBalanceView by a static object and does nothing else.
 */
#include "Features/Bases/Sources/SubBalanceView.h"

static const Registered<SubBalanceView> registered;
