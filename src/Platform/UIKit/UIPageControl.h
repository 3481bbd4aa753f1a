#pragma once

#include "Platform/UIKit/UIImage.h"
#include "Platform/UIKit/UIView.h"

// A dot, or a picture in the dot's colour, for each page. Touches go through it.
class UIPageControl : public UIView {
public:
    UIPageControl();

    int numberOfPages() const { return pages; }
    virtual void setNumberOfPages(int pages);
    int currentPage() const { return current; }
    virtual void setCurrentPage(int page); // kept between 0 and the last page

    void setPageIndicatorTintColor(const UIColor& color);
    void setCurrentPageIndicatorTintColor(const UIColor& color);
    std::optional<UIImage> indicatorImage(int page) const;
    void setIndicatorImage(const std::optional<UIImage>& image, int page);

    void draw(QPainter& painter, const QRectF& bounds) override;
    QSizeF sizeThatFits(const QSizeF& available) override;
    bool setAttribute(const QString& name, const QString& value) override;

private:
    QSizeF dotSize(int page) const;

    int pages = 0;
    int current = 0;
    UIColor tint = UIColor::lightGray;
    UIColor currentTint = UIColor::darkGray;
    QHash<int, UIImage> images;
};
