/*
 * Draws a filter as a button inside the cell's box and passes its taps to the owner's closure.
 * awakeFromNib has to run first, since it creates the button that the other two methods write to.
 * Selecting a filter changes only its look; the width comes from the title alone.
 */
#include "Features/Bases/Lists/FilterChipCell.h"

#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Size.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<FilterChipCell> registered;

static constexpr double fontSize = 13;

void FilterChipCell::awakeFromNib() {
    filterButton = loadView<CustomButtonView>();
    filterButton->addToParent(*filterView, {}, weakly(this, [this] {
        if (const auto handle = handleSelectedCell) handle();
    }));
}

// The text is measured in the regular font, also when the bold one is shown, and rounded up so
// that it isn't cut. The box's height is added as room at the sides, or 0 if its style has none: a
// text of 40.2 with extraWidth 4 and height 32 gives 41 + 4 + 32 = 77.
void FilterChipCell::configWithTitle(const QString& title, double extraWidth) {
    static const auto font = UIFont::named(String::fontRegularTheme(), fontSize).value_or(UIFont::systemFont(fontSize));
    filterButton->setTitle(title);
    filterView->setWidth(std::ceil(sizeOf(title, font).width()) + extraWidth + filterView->style("height").value_or(0));
}

void FilterChipCell::isSelectedCell(bool isSelected) {
    const auto grey = hex2UIColor("EBEBEB");
    filterButton->updateLayout(
        CustomButtonView::type_0,
        CustomButtonView::Theme{.textColor = (isSelected ? ZPColor::textColorButtonFill : ZPColor::xqBlack).color(),
                                .borderRadius = 8,
                                .fontSize = fontSize,
                                .fontName = isSelected ? String::fontBoldTheme() : String::fontRegularTheme(),
                                .gradient = isSelected ? GradientTheme::submitButton()
                                                       : GradientTheme{.bgGradientColor = {{grey, grey}}}});
}
