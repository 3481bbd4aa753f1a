#include "Features/Support/Prototype/Conversation/SupportImageMessageRightCell.h"

static const Registered<SupportImageMessageRightCell> registered;
