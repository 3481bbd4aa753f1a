#include "Features/Support/Prototype/HelpCentre/SupportHistoryCell.h"

static const Registered<SupportHistoryCell> registered;
