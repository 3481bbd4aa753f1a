#include "Features/Support/Prototype/HelpCentre/SupportReadMoreCell.h"

static const Registered<SupportReadMoreCell> registered;
