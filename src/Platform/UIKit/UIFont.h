#pragma once

#include <QFont>
#include <optional>

// One face at one size. Equal fonts share what they hold: they are copied and compared at no cost.
class UIFont {
public:
    enum class Weight { Regular, Medium, Semibold, Bold };

    inline static const QString KoHo_Regular = "KoHo-Regular";
    inline static const QString KoHo_Medium = "KoHo-Medium";
    inline static const QString KoHo_Bold = "KoHo-Bold";
    inline static const QString KoHo_Italic = "KoHo-Italic";

    // Registers the faces of the kit's bundle. Done by itself when a font is first asked for.
    static void loadFonts();
    static bool registerFont(const QByteArray& bytes);

    // By the face's PostScript name; none when no face of that name is registered.
    static std::optional<UIFont> named(const QString& name, double size);
    // The bundle's own face, so that a screen looks the same on every machine.
    static UIFont systemFont(double size, Weight weight = Weight::Regular);
    // As layout files write it: "bold 26" or "KoHo-BoldItalic 26".
    static std::optional<UIFont> parse(const QString& text);

    const QString& fontName() const { return face->name; }
    double pointSize() const { return face->size; }
    double lineHeight() const { return face->lineHeight; }
    const QFont& font() const { return face->font; }
    bool operator==(const UIFont&) const = default;

private:
    struct Face {
        QString name;
        double size;
        QFont font;
        double lineHeight;
    };

    explicit UIFont(const Face* face) : face(face) {}
    static UIFont make(const QString& name, double size, QFont font);

    const Face* face;
};
