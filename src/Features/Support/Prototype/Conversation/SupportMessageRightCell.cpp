#include "Features/Support/Prototype/Conversation/SupportMessageRightCell.h"

static const Registered<SupportMessageRightCell> registered;
