#pragma once

#include "Features/Bases/Views/BaseUIView.h"

// Says in a sheet that the identity check is under review. `showModalWaitKyc` opens it.
class PopupWalletWaitKYCView : public BaseUIView {
public:
    static constexpr double height = 250;
};
