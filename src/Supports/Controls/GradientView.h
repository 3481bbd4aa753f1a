#pragma once

#include "Supports/Controls/GradientFilled.h"

// The coloured band behind a navigation bar, or the shade under one. It shows nothing until one of its colours is set.
class GradientView : public GradientFilled<UIView> {};
