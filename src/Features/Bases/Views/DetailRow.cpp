/*
 * Registers `DetailRow` by means of a static object.
 */
#include "Features/Bases/Views/DetailRow.h"

static const Registered<DetailRow> registered;
