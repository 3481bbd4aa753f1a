#include "Features/Bases/Amounts/AmountEntry.h"

#include "Supports/Extensions/String+Money.h"

AmountEntry::AmountEntry(const TextEdit& edit) : amount(StringUtils::formatCurrencyToInt(edit.result())) {
    if (amount != 0) text = delimiter(amount);
    const bool hasNewDot = text.count('.') > edit.before.count('.');
    caret = edit.isInside() && hasNewDot ? edit.afterReplacement() + 1 : edit.caret();
}
