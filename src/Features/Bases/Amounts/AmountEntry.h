#pragma once

#include "Features/Bases/Inputs/TextEdit.h"

// An amount as it is typed: with dots between the thousands. What is no number counts as 0, and 0 leaves the field
// empty.
struct AmountEntry : RewrittenText {
    explicit AmountEntry(const TextEdit& edit);

    qint64 amount;
};
