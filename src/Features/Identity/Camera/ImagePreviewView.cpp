/*
 * Lays a picture over a parent view and runs a callback once when it closes.
 */
#include "Features/Identity/Camera/ImagePreviewView.h"

#include "Supports/Extensions/UIImageView+LoadUrl.h"

static const Registered<ImagePreviewView> registered;

void ImagePreviewView::awakeFromNib() {
    closeButton->addTarget(this, &ImagePreviewView::onPressClose, UIControl::TouchUpInside);
}

void ImagePreviewView::show(const std::optional<UIImage>& image, const std::optional<QString>& url, UIView& parent,
                            std::function<void()> callback) {
    parent.addSubview(::shared(this));
    fillSuperview();
    // Stored before the picture is chosen, because with neither address nor image onPressClose
    // runs at once and needs it.
    onCloseCallback = std::move(callback);
    if (url) return loadUrl(*imageView, *url);
    if (image) return imageView->setImage(image);
    onPressClose();
}

void ImagePreviewView::onPressClose() {
    // Taken out first, so a second close finds nothing to call, and the callback may itself show
    // another picture.
    const auto callback = std::exchange(onCloseCallback, nullptr);
    removeFromSuperview();
    if (callback) callback();
}
