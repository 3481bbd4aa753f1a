#include "Platform/UIKit/UIPageControl.h"

#include <QPainter>

static const Registered<UIPageControl> registered;

static constexpr double gap = 8;

UIPageControl::UIPageControl() {
    setUserInteractionEnabled(false);
    useIntrinsicSize();
}

void UIPageControl::setNumberOfPages(int pages) {
    this->pages = std::max(pages, 0);
    invalidateIntrinsicContentSize();
    UIPageControl::setCurrentPage(current);
}

void UIPageControl::setCurrentPage(int page) {
    current = std::clamp(page, 0, std::max(pages - 1, 0));
    setNeedsDisplay();
}

void UIPageControl::setPageIndicatorTintColor(const UIColor& color) {
    tint = color;
    setNeedsDisplay();
}

void UIPageControl::setCurrentPageIndicatorTintColor(const UIColor& color) {
    currentTint = color;
    setNeedsDisplay();
}

std::optional<UIImage> UIPageControl::indicatorImage(int page) const {
    const auto image = images.find(page);
    return image != images.end() ? std::optional(*image) : std::nullopt;
}

void UIPageControl::setIndicatorImage(const std::optional<UIImage>& image, int page) {
    if (indicatorImage(page) == image) return;
    images.remove(page);
    if (image) images.insert(page, *image);
    invalidateIntrinsicContentSize();
    setNeedsDisplay();
}

QSizeF UIPageControl::dotSize(int page) const {
    const auto image = images.find(page);
    return image != images.end() ? image->size() : QSizeF(8, 8);
}

QSizeF UIPageControl::sizeThatFits(const QSizeF&) {
    QSizeF size(gap * std::max(pages - 1, 0), 26);
    for (int page = 0; page < pages; ++page) {
        size.rwidth() += dotSize(page).width();
        size.setHeight(std::max(size.height(), dotSize(page).height()));
    }
    return size;
}

void UIPageControl::draw(QPainter& painter, const QRectF& bounds) {
    double x = bounds.center().x() - sizeThatFits({}).width() / 2;
    for (int page = 0; page < pages; ++page) {
        const auto size = dotSize(page);
        const QRectF dot({x, bounds.center().y() - size.height() / 2}, size);
        const auto& color = page == current ? currentTint : tint;
        if (const auto image = images.find(page); image != images.end()) {
            image->asTemplate().draw(painter, dot, color);
        } else {
            painter.setPen(Qt::NoPen);
            painter.setBrush(color.brush());
            painter.drawEllipse(dot);
        }
        x += size.width() + gap;
    }
}

bool UIPageControl::setAttribute(const QString& name, const QString& value) {
    static const auto color = [](const QString& value) { return UIColor::named(value).value_or(UIColor::clear); };
    static const Attributes<UIPageControl> attributes{
        {"numberOfPages", [](auto& view, auto& value) { view.setNumberOfPages(value.toInt()); }},
        {"currentPage", [](auto& view, auto& value) { view.setCurrentPage(value.toInt()); }},
        {"color", [](auto& view, auto& value) { view.setPageIndicatorTintColor(color(value)); }},
        {"currentColor", [](auto& view, auto& value) { view.setCurrentPageIndicatorTintColor(color(value)); }},
    };
    return attributes.set(*this, name, value) || UIView::setAttribute(name, value);
}
