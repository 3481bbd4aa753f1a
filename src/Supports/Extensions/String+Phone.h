#pragma once

#include <QString>

// For display: groups of 4, 3 and 3 digits.
QString formatPhoneVN(const QString& phone);

// The national form: a leading "0" in place of the country code.
QString formatPhoneWithoutCountryCode(const QString& phone);

// Whether a Vietnamese mobile number stands anywhere in the text.
bool isVNPhone(const QString& text);
