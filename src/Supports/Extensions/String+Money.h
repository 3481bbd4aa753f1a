#pragma once

#include <QString>

namespace StringUtils {

// "1.250.000"
QString formatCurrencyDot(qint64 amount);

// The way back; 0 for anything else.
qint64 formatCurrencyToInt(const QString& text);

// The number that each payment request carries: the time and four random digits.
QString auditGenerate();

}

inline QString currency(qint64 amount) { return StringUtils::formatCurrencyDot(amount); }
inline QString delimiter(qint64 amount) { return StringUtils::formatCurrencyDot(amount); }

// "1.250.000đ"
QString money(qint64 amount);
