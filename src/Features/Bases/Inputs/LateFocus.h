#pragma once

#include <chrono>

class UIView;

// Gives a field the keys after that time, unless a sheet or another screen lies over it by then.
void focusLater(UIView& field, std::chrono::milliseconds time);
