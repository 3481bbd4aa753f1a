#include "Features/Bases/Credentials/AddPinView.h"

static const Registered<AddPinView> registered;
