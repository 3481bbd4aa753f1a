#pragma once

#include "Platform/UIKit/UIView.h"

// Says that a bank's service is under maintenance.
class MaintenanceServiceView : public UIView {
public:
    static constexpr double height = 210;
};
