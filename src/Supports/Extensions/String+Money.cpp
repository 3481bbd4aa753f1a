/*
 * Groups amounts with dots, reads them back and builds audit numbers.
 */
#include "Supports/Extensions/String+Money.h"

#include "Platform/Foundation/Date.h"
#include "Supports/Extensions/String+Number.h"
#include "ZuvelaPay.h"

#include <QRandomGenerator>

namespace StringUtils {

QString formatCurrencyDot(qint64 amount) {
    auto text = QString::number(amount);
    const qsizetype first = amount < 0 ? 1 : 0;
    // Goes from right to left, so that earlier insertions shift nothing: 1250000 gets dots at 4
    // and then at 1. The limit keeps -250 from becoming "-.250".
    for (auto dot = text.size() - 3; dot > first; dot -= 3) text.insert(dot, '.');
    return text;
}

qint64 formatCurrencyToInt(const QString& text) { return toInt(QString(text).remove('.')); }

QString auditGenerate() {
    const auto seconds = string(Date::now().timeIntervalSince1970()).remove('.');
    // The upper bound is exclusive, so this part runs from 1000 to 9999.
    return seconds + QString::number(QRandomGenerator::system()->bounded(1000, 10000));
}

}

QString money(qint64 amount) { return delimiter(amount) + ZPay::shared()->unit; }
