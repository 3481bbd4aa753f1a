/*
 * Shows one photo with its position text, both taken from the screen's input. One view closes the
 * screen when tapped, while a tap on the photo toggles the header.
 */
#include "Features/Bases/Photos/ImageFullScreenViewController.h"

#include "Platform/UIKit/UIGestureRecognizer.h"

static const Registered<ImageFullScreenViewController> registered;

void ImageFullScreenViewController::viewDidLoad() {
    fullImgView->setImage(inputValue<UIImage>("image"));
    fullViewLabel->setText(inputValue<QString>("imgIndex").value_or(""));
    onTap(*closeFullImgView, [this] { dismiss(); });
    onTap(*fullImgView, [this] { headerFullView->setHidden(!headerFullView->isHidden()); });
}

void ImageFullScreenViewController::onTap(UIView& view, std::function<void()> action) {
    // Image views ignore touches by default in UIKit, so the recognizer on the photo would
    // otherwise never fire.
    view.setUserInteractionEnabled(true);
    view.addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, std::move(action))));
}
