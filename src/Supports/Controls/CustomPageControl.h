#pragma once

#include "Platform/UIKit/UIPageControl.h"

// Page dots in the kit's colours. They may be pictures: one for the current page, one for the others.
class CustomPageControl : public UIPageControl {
public:
    std::optional<UIImage> currentPageImage, otherPagesImage;

    void awakeFromNib() override { updateDots(); }
    void setNumberOfPages(int pages) override;
    void setCurrentPage(int page) override;
    bool setAttribute(const QString& name, const QString& value) override;

private:
    void updateDots();
};
