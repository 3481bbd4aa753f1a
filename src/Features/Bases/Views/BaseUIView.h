#pragma once

#include "Features/Bases/Views/ThemedTexts.h"
#include "Platform/UIKit/UIView.h"

// The base of the kit's own views: wherever one is put, its texts follow the theme and the language. Texts that code
// writes are set afterwards.
class BaseUIView : public UIView {
public:
    void didMoveToSuperview() override { applyThemedTexts(*this); }
};
