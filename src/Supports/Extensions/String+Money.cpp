#include "Supports/Extensions/String+Money.h"

#include "Platform/Foundation/Date.h"
#include "Supports/Extensions/String+Number.h"

#include <QRandomGenerator>
#include <charconv>

namespace StringUtils {

QString formatCurrencyDot(qint64 amount) {
    auto text = QString::number(amount);
    const qsizetype first = amount < 0 ? 1 : 0;
    for (auto dot = text.size() - 3; dot > first; dot -= 3)
        text.insert(dot, '.');
    return text;
}

qint64 formatCurrencyToInt(const QString& text) { return toInt(QString(text).remove('.')); }

QString auditGenerate() {
    char buffer[64];
    const auto end =
        std::to_chars(buffer, std::end(buffer), Date::now().timeIntervalSince1970(), std::chars_format::fixed).ptr;
    auto seconds = QString::fromLatin1(buffer, end - buffer);
    if (!seconds.contains('.')) seconds += ".0";
    return seconds.remove('.') + QString::number(QRandomGenerator::system()->bounded(1000, 10000));
}

}
