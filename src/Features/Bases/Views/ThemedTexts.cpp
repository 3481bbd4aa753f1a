/*
 * Walks the tree below a view twice, first to set the fonts of labels and then to translate texts.
 * Both walks begin with the subviews, so the view that is passed in is never changed itself, even
 * if it is a label.
 */
#include "Features/Bases/Views/ThemedTexts.h"

#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UITextField.h"
#include "Platform/UIKit/UITextView.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/String+Fonts.h"

// The first word that a font's name contains decides: semibold is bold, and medium italic is medium.
static const QString& themeFace(const QString& fontName) {
    static const std::pair<QLatin1StringView, const QString&> faces[] = {
        {QLatin1StringView("medium"), String::fontMediumTheme()},
        {QLatin1StringView("regular"), String::fontRegularTheme()},
        {QLatin1StringView("bold"), String::fontBoldTheme()},
        {QLatin1StringView("italic"), String::fontItalicTheme()},
    };
    for (const auto& [word, face] : faces)
        if (fontName.contains(word, Qt::CaseInsensitive)) return face;
    // A name that holds none of the four words gets the regular face.
    return String::fontRegularTheme();
}

// Only the face changes; the point size stays. A label ends its branch, while any other view, a
// button included, is searched further.
static void applyFonts(UIView& view) {
    for (const auto& subview : view.subviews()) {
        if (auto* label = dynamic_cast<UILabel*>(subview.get()))
            label->setFont(UIFont::named(themeFace(label->font().fontName()), label->font().pointSize()));
        else
            applyFonts(*subview);
    }
}

// A text that stays the same keeps its links and other attributes.
static void translateText(auto& view) {
    if (const auto translated = MultiLangueString::text(view.text()); translated != view.text())
        view.setText(translated);
}

// The first type that matches ends the branch. A button's title is thus translated through the
// button, and labels inside it are not visited. Plain containers are searched further.
static void translate(UIView& view) {
    using MultiLangueString::text;
    for (const auto& subview : view.subviews()) {
        if (auto* label = dynamic_cast<UILabel*>(subview.get()))
            translateText(*label);
        else if (auto* textView = dynamic_cast<UITextView*>(subview.get()))
            translateText(*textView);
        else if (auto* field = dynamic_cast<UITextField*>(subview.get()))
            field->setPlaceholder(text(field->placeholder()));
        else if (auto* button = dynamic_cast<UIButton*>(subview.get()))
            button->setTitle(text(button->title()));
        else
            translate(*subview);
    }
}

void applyThemedTexts(UIView& view) {
    applyFonts(view);
    translate(view);
}
