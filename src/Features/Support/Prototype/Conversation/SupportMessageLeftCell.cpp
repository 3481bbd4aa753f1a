#include "Features/Support/Prototype/Conversation/SupportMessageLeftCell.h"

static const Registered<SupportMessageLeftCell> registered;
