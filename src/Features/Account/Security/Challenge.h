#pragma once

#include "Features/Bases/Screens/BaseViewController.h"

// Asks the back end for a challenge of that mode, behind the loading cover, and goes on when one has come. A lock or a
// failure is told in an alert; `tellsAll` includes the failures that bring the kit's own notice.
void askForChallenge(BaseViewController& screen, const QString& authMode, std::function<void()> goOn,
                     bool tellsAll = false);
