#pragma once

#include "Features/Bases/Views/BaseUIView.h"

// The points as a source of funds under a heading of their own, before anything is known of them. No screen shows it.
class SubBalanceView : public BaseUIView {};
