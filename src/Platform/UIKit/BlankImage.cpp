/*
 * Makes transparent pictures to paint on, taking big ones from huge pages, and lays pictures with
 * alpha over white.
 */
#include "Platform/UIKit/BlankImage.h"

#include <QPainter>
#include <cstdlib>
#include <sys/mman.h>

// Getting a screenful of fresh memory in small pages takes several times as long as painting it.
static QImage inLargePages(const QSize& pixels) {
    constexpr size_t page = 2 << 20;
    const size_t bytes = pixels.isEmpty() ? 0 : size_t(pixels.width()) * size_t(pixels.height()) * 4;
    // `aligned_alloc` wants a multiple of the alignment: 1125 x 2436 pixels are 10,962,000 bytes,
    // which become 6 pages or 12,582,912. Below 512 KiB, and for an empty size, QImage allocates
    // for itself.
    const size_t whole = (bytes + page - 1) / page * page;
    auto* memory = bytes < page / 4 ? nullptr : static_cast<uchar*>(std::aligned_alloc(page, whole));
    if (!memory) return {pixels, QImage::Format_ARGB32_Premultiplied};
    madvise(memory, whole, MADV_HUGEPAGE);
    // QImage does not own memory handed to it, so `std::free` goes along to release it with the
    // last copy.
    return {memory, pixels.width(), pixels.height(), QImage::Format_ARGB32_Premultiplied, std::free, memory};
}

QImage blankImage(const QSize& pixels, double pixelsPerPoint) {
    auto image = inLargePages(pixels);
    image.setDevicePixelRatio(pixelsPerPoint);
    image.fill(Qt::transparent);
    return image;
}

QImage onWhite(const QImage& picture) {
    if (!picture.hasAlphaChannel()) return picture;
    QImage page(picture.size(), QImage::Format_RGB32);
    page.fill(Qt::white);
    QPainter(&page).drawImage(0, 0, picture);
    return page;
}
