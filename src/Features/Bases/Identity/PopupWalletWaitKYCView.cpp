/*
 * Registers the view class, which adds no behaviour of its own.
 */
#include "Features/Bases/Identity/PopupWalletWaitKYCView.h"

static const Registered<PopupWalletWaitKYCView> registered;
