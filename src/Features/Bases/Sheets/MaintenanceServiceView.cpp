#include "Features/Bases/Sheets/MaintenanceServiceView.h"

static const Registered<MaintenanceServiceView> registered;
