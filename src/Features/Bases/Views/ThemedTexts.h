#pragma once

class UIView;

// Gives every label in the view the theme's face of its weight, and translates the texts that layout files hold in
// Vietnamese: those of labels, text views and buttons, and the placeholders of fields. A translated text becomes plain.
void applyThemedTexts(UIView& view);
