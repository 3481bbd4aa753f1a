/*
 * Gives a label its text, font and colours, and measures its text.
 */
#include "Supports/Extensions/UILabel+Text.h"

#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Size.h"

void setLabelTheme(UILabel& label, const LabelTheme& theme) {
    label.setText(theme.title);
    label.setFont(UIFont::named(theme.fontName, theme.fontSize).value_or(UIFont::systemFont(13)));
    label.setTextColor(hex2UIColor(theme.textColor));
}

double widthOf(const UILabel& label, const std::optional<UIFont>& font) {
    return sizeOf(label.text(), font.value_or(label.font())).width();
}

void underline(UILabel& label) { label.setAttributedText(NSAttributedString(label.text(), {.underline = true})); }

void setTextColorRange(UILabel& label, qsizetype start, qsizetype length, const UIColor& color, const UIFont& font) {
    // Starts from the plain text, so an earlier underline or coloured range is dropped even when
    // start is -1 and nothing new is added.
    NSAttributedString text(label.text());
    if (start >= 0) text.addAttributes({.font = font, .color = color}, start, length); // -1: not found
    label.setAttributedText(text);
}
