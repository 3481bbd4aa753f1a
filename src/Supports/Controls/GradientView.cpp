/*
 * Registers the view class; its behaviour is all in the headers.
 */
#include "Supports/Controls/GradientView.h"

static const Registered<GradientView> registered;
