#include "Supports/Texts/MultiLangueString.h"

#include "Supports/Texts/Translation.h"
#include "ZuvelaPay.h"

#include <QHash>

static QString key(const QString& text) {
    auto key = text.normalized(QString::NormalizationForm_C).toLower();
    key.removeIf([](QChar character) { return character.isSpace(); });
    return key;
}

static QHash<QString, QString> keyed(std::span<const Translation> translations) {
    QHash<QString, QString> map;
    map.reserve(qsizetype(translations.size()));
    for (const auto& [text, translated] : translations)
        map.insert(key(text), translated);
    return map;
}

bool MultiLangueString::isVietnamese() { return ZPay::shared()->language == Language::vi; }

QString MultiLangueString::text(const QString& vietnamese) {
    if (isVietnamese()) return vietnamese;
    static const auto english = keyed(Translation::toEnglish);
    return english.value(key(vietnamese), vietnamese);
}

QString MultiLangueString::textEn(const QString& english) {
    if (!isVietnamese()) return english;
    static const auto vietnamese = keyed(Translation::toVietnamese);
    return vietnamese.value(key(english), english);
}
