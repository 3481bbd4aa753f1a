#include "Features/Support/Prototype/HelpCentre/SupportNormalQuestionCell.h"

static const Registered<SupportNormalQuestionCell> registered;
