#pragma once

#include "Features/Bases/Views/BaseCollectionViewCell.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"

class SupportImageMessageRightCell : public BaseCollectionViewCell {
public:
    void setImage(const QString& url) { loadUrl(*imageView, url); }
    void setImageData(const UIImage& data) { imageView->setImage(data); }

private:
    Outlet<UIImageView> imageView{this, "imageView"};
};
