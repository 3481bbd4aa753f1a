#include "Features/Bases/Rows/AddLinkCardSearchNotFoundCell.h"

static const Registered<AddLinkCardSearchNotFoundCell> registered;
