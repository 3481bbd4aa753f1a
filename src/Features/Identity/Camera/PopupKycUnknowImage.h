#pragma once

#include "Features/Bases/Views/BaseUIView.h"

// Says in a sheet that a photo can't be used.
class PopupKycUnknowImage : public BaseUIView {
public:
    static constexpr double height = 195;
};
