/*
 * Maps the theme's four styles to one font family, returning references to UIFont's own strings
 * without copying.
 */
#pragma once

#include "Platform/UIKit/UIFont.h"

// The names of the theme's faces.
namespace String {

inline const QString& fontRegularTheme() { return UIFont::KoHo_Regular; }
inline const QString& fontMediumTheme() { return UIFont::KoHo_Medium; }
inline const QString& fontBoldTheme() { return UIFont::KoHo_Bold; }
inline const QString& fontItalicTheme() { return UIFont::KoHo_Italic; }

}
