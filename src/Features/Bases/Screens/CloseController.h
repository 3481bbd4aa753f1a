#pragma once

#include <functional>

class UIViewController;

// Closes a controller with all that lies above it, also on a stack, which may be the host's. Then the callback runs.
void closeController(UIViewController& controller, bool animated = true, std::function<void()> callback = nullptr);
