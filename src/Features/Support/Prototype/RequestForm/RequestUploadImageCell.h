#pragma once

#include "Features/Bases/Views/BaseCollectionViewCell.h"
#include "Platform/UIKit/UIButton.h"

class RequestUploadImageCellDelegate {
public:
    virtual ~RequestUploadImageCellDelegate() = default;
    virtual void onPressRemovePickedImage(qsizetype index) = 0;
    virtual void onPressPickImage() = 0;
};

// A photo with a mark that removes it, or the place to add one. Its tag is its place in the grid.
class RequestUploadImageCell : public BaseCollectionViewCell {
public:
    std::weak_ptr<RequestUploadImageCellDelegate> delegate;

    void showImage(const std::optional<UIImage>& data);
    void showLoading();

    void awakeFromNib() override;
    void prepareForReuse() override { showImage(std::nullopt); }

private:
    void onPressPickImage();
    void onPressRemove();

    Outlet<UIImageView> imageView{this, "imageView"};
    Outlet<UIButton> buttonPickImage{this, "buttonPickImage"};
    Outlet<UIButton> buttonRemoveView{this, "buttonRemoveView"};
    Outlet<UIView> viewLabelPickImage{this, "viewLabelPickImage"};
    Outlet<UIView> loadingView{this, "loadingView"};
};
