/*
 * Creates the one static registration object for this view class.
 */
#include "Features/Account/Security/ModalDisableFaceIdView.h"

static const Registered<ModalDisableFaceIdView> registered;
