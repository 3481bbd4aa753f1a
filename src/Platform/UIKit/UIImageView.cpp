#include "Platform/UIKit/UIImageView.h"

#include "Platform/UIKit/ImageDownloader.h"

#include <QPainter>

static const Registered<UIImageView> registered;

UIImageView::UIImageView(const std::optional<UIImage>& image) : normal(image) {
    setUserInteractionEnabled(false);
    useIntrinsicSize();
}

template <class T> void UIImageView::change(T& member, const T& value) {
    if (member == value) return;
    const auto size = [this] { return shown() ? shown()->size() : QSizeF(); };
    const auto oldSize = size();
    member = value;
    if (size() != oldSize) invalidateIntrinsicContentSize();
    setNeedsDisplay();
}

void UIImageView::setImage(const std::optional<UIImage>& image) {
    loading = URL();
    waiting.clear();
    change(normal, image);
}

void UIImageView::setHighlightedImage(const std::optional<UIImage>& image) { change(highlighted, image); }
void UIImageView::setHighlighted(bool highlighted) { change(showsHighlighted, highlighted); }
void UIImageView::setContentMode(ContentMode mode) { change(this->mode, mode); }

void UIImageView::setImage(const URL& url, Completion completion) {
    const bool isLoading = url && url == loading;
    if (!isLoading) {
        // Whatever comes now, the earlier picture must not land here any more.
        loading = URL();
        waiting.clear();
    }
    if (!url.isOnWeb()) return;
    auto& downloader = ImageDownloader::shared();
    if (const auto known = downloader.cached(url)) {
        setImage(known);
        if (completion) completion(known);
        return;
    }
    if (completion) waiting.push_back(std::move(completion));
    if (isLoading) return;
    loading = url;
    downloader.load(url, weakly(this, [this, url](const std::optional<UIImage>& image) {
                        if (loading != url) return;
                        const auto completions = std::exchange(waiting, {});
                        loading = URL();
                        if (image) setImage(image);
                        for (const auto& completion : completions) completion(image);
                    }));
}

void UIImageView::draw(QPainter& painter, const QRectF& bounds) {
    const auto& image = shown();
    if (!image || bounds.isEmpty()) return;
    if (mode == ContentMode::ScaleToFill) return image->draw(painter, bounds, tintColor());
    const bool fills = mode == ContentMode::AspectFill;
    QRectF rect({}, image->size().scaled(bounds.size(), fills ? Qt::KeepAspectRatioByExpanding : Qt::KeepAspectRatio));
    rect.moveCenter(bounds.center());
    if (!fills) return image->draw(painter, rect, tintColor());
    painter.save();
    painter.setClipRect(bounds, Qt::IntersectClip);
    image->draw(painter, rect, tintColor());
    painter.restore();
}

// Where there is too little room, the picture keeps its shape.
QSizeF UIImageView::sizeThatFits(const QSizeF& available) {
    if (!shown()) return {0, 0};
    const auto size = shown()->size();
    double scale = 1;
    if (available.width() >= 0) scale = std::min(scale, available.width() / size.width());
    if (available.height() >= 0) scale = std::min(scale, available.height() / size.height());
    return size * scale;
}

bool UIImageView::setAttribute(const QString& name, const QString& value) {
    static const QHash<QString, ContentMode> modes{
        {"fit", ContentMode::AspectFit}, {"fill", ContentMode::AspectFill}, {"stretch", ContentMode::ScaleToFill}};
    if (name == "image" || name == "highlightedImage") {
        const auto image = UIImage::named(value);
        name == "image" ? setImage(image) : setHighlightedImage(image);
        return image.has_value();
    }
    if (name == "mode") {
        setContentMode(modes.value(value));
        return modes.contains(value);
    }
    return UIView::setAttribute(name, value);
}
