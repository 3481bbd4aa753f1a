/*
 * Breaks a list of sizes into lines and gives each item its position. The algorithm knows only
 * rows that run downwards; a horizontal layout swaps the axes, runs the same code and swaps the
 * result back. Sizes are read from the rectangles passed in, and the positions are written into
 * them.
 */
#include "Platform/UIKit/UICollectionViewFlowLayout.h"

static QRectF transposed(const QRectF& rect) { return {rect.y(), rect.x(), rect.height(), rect.width()}; }

QSizeF UICollectionViewFlowLayout::place(std::vector<QRectF>& items, const QSizeF& room) const {
    if (scrollDirection == Horizontal) {
        auto upright = *this;
        // The copy must be vertical, or place would call itself without end.
        upright.scrollDirection = Vertical;
        upright.sectionInset = {sectionInset.left, sectionInset.top, sectionInset.right, sectionInset.bottom};
        for (auto& item : items) item = transposed(item);
        const auto size = upright.place(items, room.transposed());
        for (auto& item : items) item = transposed(item);
        return size.transposed();
    }

    const double width = room.width() - sectionInset.left - sectionInset.right;
    double top = sectionInset.top;
    double spacing = minimumInteritemSpacing;
    for (size_t first = 0, end; first < items.size(); first = end) {
        double taken = 0, height = 0;
        for (end = first; end < items.size(); ++end) {
            const double gaps = minimumInteritemSpacing * double(end - first);
            const bool fits =
                taken + gaps + items[end].width() <= width + 0.01; // shares of a width don't add up exactly
            // The first item of a line is taken even if it is too wide, so every line holds
            // something and the loop moves on.
            if (end > first && (isFullWidth || !fits)) break;
            taken += items[end].width();
            height = std::max(height, items[end].height());
        }
        // A full line is spread over the width, and the last one stands under it.
        const double rest = end - first > 1 ? (width - taken) / double(end - first - 1) : spacing;
        // With width 300, items of 90 and a minimum of 10, three fit and the gaps grow to (300 -
        // 270) / 2 = 15. A last line of two would have a rest of 120, but keeps 15 and so stands
        // under the columns above.
        spacing = end < items.size() ? rest : std::min(spacing, rest);
        double left = sectionInset.left;
        for (size_t i = first; i < end; ++i) {
            if (isFullWidth) items[i].setWidth(width);
            // Lower items are centered on the height of the tallest in their line.
            items[i].moveTo(left, top + (height - items[i].height()) / 2);
            left += items[i].width() + spacing;
        }
        top += height + (end < items.size() ? minimumLineSpacing : 0);
    }
    return {room.width(), top + sectionInset.bottom};
}
