#pragma once

#include "Features/Bases/Buttons/GradientTheme.h"
#include "Platform/UIKit/UILabel.h"

enum class SubmitButtonType { border, fill, fillBorder, textOnly };

// What a bottom sheet shows around its child view.
struct ModalData {
    bool showSubmit = true;
    QString title;
    NSTextAlignment textAligmentTitle = NSTextAlignment::Center;
    QString fontTitle = "KoHo-Bold";
    QString textSubmitButton = "OK";
    QString fontSubmitButton = "KoHo-Bold";
    SubmitButtonType styleSubmitButton = SubmitButtonType::fill;
    std::optional<QString> bgColorHex = "EE3124";
    std::optional<QString> borderColorHex;
    std::optional<QString> textColorHex = "ffffff";
    double contentHeight = 0; // that the child needs
    std::shared_ptr<UIView> childView;
    bool showBack = false;
    bool showNaviUnderline = false;
    bool backViewWidthZero = false;
    std::optional<GradientTheme> gradient;
    std::function<void()> onClose; // it has gone without a result; told before the opener
};
