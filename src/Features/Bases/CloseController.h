#pragma once

#include <functional>

class UIViewController;

// Takes a controller from its stack, or closes it with all that lies above it. Then the callback runs.
void closeController(UIViewController& controller, bool animated = true, std::function<void()> callback = nullptr);
