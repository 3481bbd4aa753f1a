#pragma once

#include "Supports/Texts/String+Texts.h"

#include <functional>

// A dialog with one button over whatever is on top by then, on a later turn. An empty message becomes the general one.
// The callback runs when the button has closed the dialog. Without one, a message that is shown already isn't repeated.
void showAlertTypeSystem(const QString& message, std::function<void()> callback = nullptr,
                         const QString& title = String::alertTitle(), const QString& buttonTitle = String::dong());
