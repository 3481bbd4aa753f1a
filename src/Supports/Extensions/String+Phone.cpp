/*
 * Groups phone numbers, turns country codes into a leading zero and finds mobile numbers in texts.
 */
#include "Supports/Extensions/String+Phone.h"

#include "Supports/Extensions/String+Substring.h"

#include <QRegularExpression>

QString formatPhoneVN(const QString& phone) {
    const auto count = length(phone);
    if (count < 7) return phone;
    // Cut from the end, so the first group takes what is left: "0912345678" gives "0912 345 678".
    return substringTo(phone, count - 6) + ' ' + substring(phone, count - 6, count - 3) + ' ' +
           substring(phone, count - 3);
}

QString formatPhoneWithoutCountryCode(const QString& phone) {
    if (length(phone) < 10) return phone;
    // The longer prefixes come first: with "84" before "840", "840912345678" would become
    // "00912345678".
    for (const QString prefix : {"840", "+840", "84", "+84"})
        if (phone.startsWith(prefix)) return '0' + phone.mid(prefix.size());
    return phone;
}

bool isVNPhone(const QString& text) {
    static const QRegularExpression number("(84|0[3|5|7|8|9])+([0-9]{8})\\b");
    return number.match(text).hasMatch();
}
