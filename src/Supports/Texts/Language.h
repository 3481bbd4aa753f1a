#pragma once

#include "Platform/Foundation/RawValue.h"

enum class Language { en, vi };
constexpr auto rawValues(Language) { return std::array{"en", "vi"}; }

// What a host calls a language: Vietnamese is "vi", also in capitals or between blanks.
inline Language languageOf(const QString& text) {
    return text.trimmed().toLower() == "vi" ? Language::vi : Language::en;
}

// The same for the two entry points whose hosts rely on it: Vietnamese is exactly "vi", or nothing.
inline Language exactLanguage(const QString& text) {
    return text.isEmpty() || text == "vi" ? Language::vi : Language::en;
}
