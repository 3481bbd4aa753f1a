#pragma once

#include "Features/Bases/Views/BaseCollectionViewCell.h"
#include "Platform/Devices/UIImagePickerController.h"
#include "Supports/Controls/DashedView.h"

// A tile of a photo grid: a picture that can be taken away, or the place to add one. The owner keeps the pictures, and
// sets the look and the actions each time it fills the tile.
class PhotoCollectionViewCell : public BaseCollectionViewCell, public UIImagePickerControllerDelegate {
public:
    enum class CellType {
        add,   // picks from the photo library itself
        camera // leaves taking the picture to its owner
    };

    CellType cellType = CellType::add;
    std::function<void(const UIImage&)> handleSelectedImage;
    std::function<void()> handleRemoveImage;
    std::function<void()> handleTakePhoto;
    std::function<void()> handleFullscreenPhoto;

    void renderImage(const UIImage& image);
    void clearImage();

    void awakeFromNib() override;
    void onTapViewHandler(UIView& mView) override;
    void imagePickerControllerDidFinishPicking(UIImagePickerController* picker,
                                               const std::optional<UIImage>& originalImage) override;

private:
    void showFilled(bool isFilled);
    void openPhotoLibrary();

    Outlet<DashedView> addPhotoView{this, "addPhotoView"};
    Outlet<UIView> imageView{this, "imageView"};
    Outlet<UIImageView> imageChosen{this, "imageChosen"};
    Outlet<UIView> removeImgButton{this, "removeImgButton"};
};
