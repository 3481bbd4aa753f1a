#pragma once

#include <QString>

// The kit's texts are written in Vietnamese, and a text is the key of its own translation. Placeholders are filled
// after the look-up.
namespace MultiLangueString {

bool isVietnamese(); // the language of the moment

// What comes in both languages, such as a bank's name.
template <class T> T either(const T& vietnamese, const T& english) { return isVietnamese() ? vietnamese : english; }

// A Vietnamese text in the language of the moment. White space and capitals don't count; an unknown text comes back.
QString text(const QString& vietnamese);

// The same for the few texts that are written in English.
QString textEn(const QString& english);

}
