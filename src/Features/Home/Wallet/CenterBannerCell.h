/*
 * Holds one picture and makes the whole cell react to taps once its layout is loaded. The owner
 * supplies both the picture and the action.
 */
#pragma once

#include "Features/Bases/Views/BaseCollectionViewCell.h"
#include "Platform/UIKit/UIImageView.h"

// A banner in the middle of the home.
class CenterBannerCell : public BaseCollectionViewCell {
public:
    void setImage(const std::optional<UIImage>& image) { imageView->setImage(image); }

    std::function<void()> handleTapBanner;

    void awakeFromNib() override { registerTapGesture(*this); }
    void onTapViewHandler(UIView&) override;

private:
    Outlet<UIImageView> imageView{this, "imageView"};
};
