/*
 * Gives the dots their pictures and colours anew whenever the number of pages or the current page
 * changes. The setters call the base class first, because updateDots() reads both numbers back
 * from it.
 */
#include "Supports/Controls/CustomPageControl.h"

#include "Supports/Extensions/String+Color.h"

static const Registered<CustomPageControl> registered;

void CustomPageControl::setNumberOfPages(int pages) {
    UIPageControl::setNumberOfPages(pages);
    updateDots();
}

void CustomPageControl::setCurrentPage(int page) {
    UIPageControl::setCurrentPage(page);
    updateDots();
}

void CustomPageControl::updateDots() {
    // Pictures belong to single dots, so the one that was current must get the other picture back.
    for (int page = 0; page < numberOfPages(); ++page)
        setIndicatorImage(page == currentPage() ? currentPageImage : otherPagesImage, page);
    setPageIndicatorTintColor(hex2UIColor("C9C5D6"));
    setCurrentPageIndicatorTintColor(hex2UIColor("3F306D"));
}

bool CustomPageControl::setAttribute(const QString& name, const QString& value) {
    if (name != "currentPageImage" && name != "otherPagesImage") return UIPageControl::setAttribute(name, value);
    // An unknown picture clears the old one and reports failure. The dots show the change at the
    // next updateDots(), such as that of awakeFromNib().
    const auto image = UIImage::named(value);
    (name == "currentPageImage" ? currentPageImage : otherPagesImage) = image;
    return image.has_value();
}
