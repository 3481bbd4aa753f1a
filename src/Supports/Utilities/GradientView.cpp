/*
 * Registers GradientView during static initialisation, through a constructor's side effect.
 */
#include "Supports/Utilities/GradientView.h"

static const Registered<GradientView> registered;
