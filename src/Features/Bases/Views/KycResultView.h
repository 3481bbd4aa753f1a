#pragma once

#include "Features/Bases/Views/BaseUIView.h"

// Says how an identity check ended, and offers up to three ways on. The views are the identity feature's: whoever shows
// one makes it by its name.
class KycResultView : public BaseUIView {
public:
    std::function<void()> onHome;
    std::function<void()> onConfirm; // check again, or link a bank
    std::function<void()> onSupport;
};
