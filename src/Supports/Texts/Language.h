#pragma once

#include "Platform/Foundation/RawValue.h"

enum class Language { en, vi };
constexpr auto rawValues(Language) { return std::array{"en", "vi"}; }

// What a host calls a language: Vietnamese is "vi", also in capitals or between blanks.
inline Language languageOf(const QString& text) {
    return text.trimmed().toLower() == "vi" ? Language::vi : Language::en;
}
