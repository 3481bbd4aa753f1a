#include "Features/Bases/Photos/ImageFullScreenViewController.h"

#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Supports/Extensions/Dictionary+Value.h"

static const Registered<ImageFullScreenViewController> registered;

void ImageFullScreenViewController::viewDidLoad() {
    if (const auto* input = std::any_cast<ZPay::Dictionary>(&inputData)) {
        fullImgView->setImage(value<UIImage>(*input, "image"));
        fullViewLabel->setText(value<QString>(*input, "imgIndex").value_or(""));
    }
    onTap(*closeFullImgView, [this] { dismiss(); });
    onTap(*fullImgView, [this] { headerFullView->setHidden(!headerFullView->isHidden()); });
}

void ImageFullScreenViewController::onTap(UIView& view, std::function<void()> action) {
    view.setUserInteractionEnabled(true);
    view.addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, std::move(action))));
}
