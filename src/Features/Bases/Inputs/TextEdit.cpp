#include "Features/Bases/Inputs/TextEdit.h"

#include "Platform/Foundation/Text.h"

void RewrittenText::writeTo(UITextInput& field) const {
    field.setText(text);
    field.setSelectedTextRange({caret, caret});
}

qsizetype TextEdit::resultCount() const {
    return Text::count(before) - Text::count(before.mid(range.start, range.length())) + Text::count(replacement);
}
