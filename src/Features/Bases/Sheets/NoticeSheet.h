#pragma once

#include "Features/Bases/Sheets/ModalData.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Theme/ZPColor.h"

// A sheet of a view that knows its `height`, over one button in the tenant's colours.
template <class Notice> ModalData noticeWith(const QString& button) {
    return {.textSubmitButton = button,
            .textColorHex = ZPColor::textColorButtonFill.colorString(),
            .contentHeight = Notice::height,
            .childView = loadView<Notice>(),
            .gradient = GradientTheme::submitButton()};
}
