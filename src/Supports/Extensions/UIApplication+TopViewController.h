#pragma once

class UIViewController;

// The controller that the user sees on top, if any: that of the window, or the one on top of `base`.
UIViewController* getTopViewController();
UIViewController* getTopViewController(UIViewController* base);
