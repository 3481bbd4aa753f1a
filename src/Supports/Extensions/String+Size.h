#pragma once

#include "Platform/UIKit/TextLayout.h"

// What a text takes in a font, not rounded: on one line, and wrapped to a width.
inline QSizeF sizeOf(const QString& text, const UIFont& font) { return TextLayout(text, {.font = font}).size(); }

inline double heightOf(const QString& text, double width, const UIFont& font) {
    return TextLayout(text, {.font = font}, width).size().height();
}
