/*
 * Calls the same handler from both editing hooks of the base class.
 */
#include "Supports/Controls/TextView.h"

static const Registered<TextView> registered;

bool TextView::shouldChange(const UITextRange& range, const QString& replacement) {
    // Runs before the base class decides, so also for a change that it then refuses.
    if (textDidChangeHandler) textDidChangeHandler();
    return UITextView::shouldChange(range, replacement);
}

void TextView::changed() {
    UITextView::changed();
    if (textDidChangeHandler) textDidChangeHandler();
}
