#include "Features/Support/Prototype/Conversation/SupportMessageTimeCell.h"

static const Registered<SupportMessageTimeCell> registered;
