#pragma once

#include <QString>
#include <optional>

// The balance that a transaction has left becomes the session's, if that holds one. What is no integer changes nothing.
void takeLastBalance(const std::optional<QString>& lastBalance);
