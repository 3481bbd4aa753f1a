/*
 * Registers GradientButton during static initialisation, through a constructor's side effect.
 */
#include "Supports/Utilities/GradientButton.h"

static const Registered<GradientButton> registered;
