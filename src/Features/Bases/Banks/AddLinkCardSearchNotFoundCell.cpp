/*
 * Only registers the cell, which adds no behaviour of its own.
 */
#include "Features/Bases/Banks/AddLinkCardSearchNotFoundCell.h"

static const Registered<AddLinkCardSearchNotFoundCell> registered;
