#pragma once

#include "Platform/Devices/UIDevice.h"

namespace UIDevice {

// The device's marketing name, "Simulator " in front on a computer. The environment variable
// SIMULATOR_MODEL_IDENTIFIER then says which phone it plays.
QString modelName();

// The name of a hardware identifier; an unknown identifier comes back.
QString modelName(const QString& identifier);

}
