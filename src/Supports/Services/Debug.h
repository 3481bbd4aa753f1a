#pragma once

#include <source_location>

// Prints nothing, in every build: it is handed payment data.
constexpr void debug(const auto&, bool = false, std::source_location = std::source_location::current()) {}
