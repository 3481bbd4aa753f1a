#include "Features/Bases/Inputs/TextEdit.h"

#include "Platform/Foundation/Text.h"

void RewrittenText::writeTo(UITextInput& field) const {
    field.setText(text);
    field.setSelectedTextRange({caret, caret});
}

bool TextEdit::fits(qsizetype longest) const { return shortens() || Text::count(result()) <= longest; }
