/*
 * Registers KycField through one static object during static initialisation.
 */
#include "Features/Identity/Form/KycField.h"

static const Registered<KycField> registered;
