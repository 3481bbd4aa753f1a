/*
 * Registers font faces and hands out fonts that point to shared, cached entries. registerFont
 * files each face under its name; named and systemFont load the bundle's faces first, look one up
 * and pass it to make, which sets the size and measures the line height. Entries are never
 * removed, so a UIFont can hold a bare pointer.
 */
#include "Platform/UIKit/UIFont.h"

#include <QFile>
#include <QFontDatabase>
#include <QFontMetricsF>
#include <QHash>
#include <QRawFont>
#include <cstdio>
#include <map>

// The registered faces by PostScript name, in no particular size.
static QHash<QString, QFont>& faces() {
    static QHash<QString, QFont> faces;
    return faces;
}

void UIFont::loadFonts() {
    static bool loaded = false;
    if (std::exchange(loaded, true)) return;
    for (const char* name : {"Bold", "BoldItalic", "ExtraLight", "ExtraLightItalic", "Italic", "Light", "LightItalic",
                             "Medium", "MediumItalic", "Regular", "SemiBold", "SemiBoldItalic"}) {
        QFile file(QStringLiteral(":/ZuvelaPaySDK/fonts/KoHo-%1.ttf").arg(name));
        // A missing file is skipped silently; only one that is there but can't be registered is
        // reported.
        if (!file.open(QFile::ReadOnly)) continue;
        if (!registerFont(file.readAll())) std::printf("Error registering font %s\n", qPrintable(file.fileName()));
    }
}

bool UIFont::registerFont(const QByteArray& bytes) {
    const QRawFont raw(bytes, 16);
    // Data that can't be read gets the id -1, which has no families, and so ends in false below.
    const int id = raw.isValid() ? QFontDatabase::addApplicationFontFromData(bytes) : -1;
    const auto families = QFontDatabase::applicationFontFamilies(id);
    if (families.isEmpty()) return false;
    QFont font(families.first());
    // The weight class stands in the third field of the table "OS/2".
    const auto os2 = raw.fontTable("OS/2");
    // The bytes 0x02 0xBC make 700, which is bold. Without uchar, a byte from 0x80 up could turn
    // negative.
    if (os2.size() >= 6) font.setWeight(QFont::Weight(uchar(os2[4]) << 8 | uchar(os2[5])));
    font.setStyle(raw.style());
    font.setHintingPreference(QFont::PreferNoHinting);
    // Family "KoHo" with style "Bold Italic" is filed as "KoHo-BoldItalic". Registering a name
    // again replaces the face, but sizes already made keep the old one.
    faces().insert(QString(raw.familyName() + '-' + raw.styleName()).remove(' '), font);
    return true;
}

UIFont UIFont::make(const QString& name, double size, QFont font) {
    // A std::map never moves its entries, so the pointers given out stay valid as it grows.
    static std::map<std::pair<QString, double>, Face> made;
    const auto [entry, isNew] = made.try_emplace({name, size});
    if (isNew) {
        // Qt takes whole pixels, at least 1: 12.4 is drawn at 12, while pointSize still says 12.4.
        font.setPixelSize(std::max(1, int(std::lround(size))));
        entry->second = {name, size, font, QFontMetricsF(font).lineSpacing()};
    }
    return UIFont(&entry->second);
}

std::optional<UIFont> UIFont::named(const QString& name, double size) {
    loadFonts();
    const auto face = faces().constFind(name);
    return face == faces().constEnd() ? std::nullopt : std::optional(make(name, size, *face));
}

UIFont UIFont::systemFont(double size, Weight weight) {
    loadFonts();
    static const QString names[] = {"KoHo-Regular", "KoHo-Medium", "KoHo-SemiBold", "KoHo-Bold"};
    // The names must stay in the order of the Weight values.
    const auto& name = names[int(weight)];
    // Unlike named, this falls back to Qt's default font when the face isn't registered.
    return make(name, size, faces().value(name));
}

std::optional<UIFont> UIFont::parse(const QString& text) {
    static const QHash<QString, QString> words{{"regular", "KoHo-Regular"},
                                               {"medium", "KoHo-Medium"},
                                               {"semibold", "KoHo-SemiBold"},
                                               {"bold", "KoHo-Bold"},
                                               {"italic", "KoHo-Italic"}};
    const auto parts = text.split(' ');
    const double size = parts.last().toDouble();
    // "bold 26" passes; "bold" alone, three words or a size that isn't a number give none.
    if (parts.size() != 2 || size <= 0) return std::nullopt;
    return named(words.value(parts[0], parts[0]), size);
}
