#pragma once

#include <QString>

class UIView;

// Puts a transaction's code on the clipboard, and says in a toast over the view whether it has got there.
void copyTransactionId(const QString& id, UIView& view);
