#pragma once

#include "Supports/Texts/StringVi.h"

// The kit's texts are written in Vietnamese, and a text is the key of its own translation. Placeholders are filled
// after the look-up.
namespace MultiLangueString {

// A Vietnamese text in the language of the moment. White space and capitals don't count; an unknown text comes back.
QString text(const QString& vietnamese);

// The same for the few texts that are written in English.
QString textEn(const QString& english);

}
