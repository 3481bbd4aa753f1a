/*
 * Registers PopupKycUnknowImage through one static object during static initialisation.
 */
#include "Features/Identity/Camera/PopupKycUnknowImage.h"

static const Registered<PopupKycUnknowImage> registered;
