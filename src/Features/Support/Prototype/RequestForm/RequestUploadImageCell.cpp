#include "Features/Support/Prototype/RequestForm/RequestUploadImageCell.h"

static const Registered<RequestUploadImageCell> registered;

void RequestUploadImageCell::awakeFromNib() {
    BaseCollectionViewCell::awakeFromNib();
    buttonPickImage->addTarget(this, &RequestUploadImageCell::onPressPickImage, UIControl::TouchUpInside);
    buttonRemoveView->addTarget(this, &RequestUploadImageCell::onPressRemove, UIControl::TouchUpInside);
    showImage(std::nullopt);
}

void RequestUploadImageCell::showImage(const std::optional<UIImage>& data) {
    imageView->setImage(data ? data : UIImage::named("support_upload_empty_image"));
    buttonPickImage->setHidden(data.has_value());
    viewLabelPickImage->setHidden(data.has_value());
    buttonRemoveView->setHidden(!data);
    loadingView->setHidden(true);
}

void RequestUploadImageCell::showLoading() {
    buttonRemoveView->setHidden(true);
    viewLabelPickImage->setHidden(true);
    loadingView->setHidden(false);
}

void RequestUploadImageCell::onPressPickImage() {
    if (const auto owner = delegate.lock()) owner->onPressPickImage();
}

void RequestUploadImageCell::onPressRemove() {
    if (const auto owner = delegate.lock()) owner->onPressRemovePickedImage(tag());
}
