/*
 * Registers the button class; its behaviour is all in the headers.
 */
#include "Supports/Controls/GradientButton.h"

static const Registered<GradientButton> registered;
