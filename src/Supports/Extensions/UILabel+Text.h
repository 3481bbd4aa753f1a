#pragma once

#include "Platform/UIKit/UILabel.h"

// A text and how it looks.
struct LabelTheme {
    QString title;
    QString fontName;
    double fontSize = 0;
    QString textColor; // hexadecimal
};

// An unknown font name gives the system font in 13 points.
void setLabelTheme(UILabel& label, const LabelTheme& theme);

// The width of its text on one line, in its own font or another.
double widthOf(const UILabel& label, const std::optional<UIFont>& font = std::nullopt);

// Both replace all attributes of the text.
void underline(UILabel& label);
void setTextColorRange(UILabel& label, qsizetype start, qsizetype length, const UIColor& color, const UIFont& font);
