/*
 * A photo tile that is either empty, with a view to add a photo, or filled, with the image and a
 * remove button. Taps go through one handler, which calls the owner's callbacks or opens the photo
 * library. A picked image is passed to the owner through handleSelectedImage.
 */
#include "Features/Bases/Photos/PhotoCollectionViewCell.h"

#include "Supports/Extensions/UIApplication+TopViewController.h"

static const Registered<PhotoCollectionViewCell> registered;

// Takes a copy: the owner may fill the tile anew while its action runs.
static void run(std::function<void()> action) {
    if (action) action();
}

void PhotoCollectionViewCell::awakeFromNib() {
    BaseCollectionViewCell::awakeFromNib();
    registerTapGesture(*addPhotoView);
    registerTapGesture(*removeImgButton);
    registerTapGesture(*imageChosen);
}

void PhotoCollectionViewCell::renderImage(const UIImage& image) {
    showFilled(true);
    imageChosen->setImage(image);
}

void PhotoCollectionViewCell::clearImage() {
    showFilled(false);
    // Drops the old photo as well, so that a reused tile can't show it again.
    imageChosen->setImage(std::nullopt);
}

void PhotoCollectionViewCell::showFilled(bool isFilled) {
    addPhotoView->setHidden(isFilled);
    imageView->setHidden(!isFilled);
}

void PhotoCollectionViewCell::onTapViewHandler(UIView& mView) {
    // Tells the tapped view by its address, so a new tappable view needs both registerTapGesture
    // and a branch here.
    if (&mView == removeImgButton.get()) return run(handleRemoveImage);
    if (&mView == imageChosen.get()) return run(handleFullscreenPhoto);
    if (&mView == addPhotoView.get()) cellType == CellType::camera ? run(handleTakePhoto) : openPhotoLibrary();
}

void PhotoCollectionViewCell::openPhotoLibrary() {
    auto* top = getTopViewController();
    // Without a screen to present on, the tap does nothing.
    if (!top) return;
    const auto picker = std::make_shared<UIImagePickerController>();
    picker->delegate = shared(this);
    top->present(picker);
}

void PhotoCollectionViewCell::imagePickerControllerDidFinishPicking(UIImagePickerController* picker,
                                                                    const std::optional<UIImage>& originalImage) {
    if (!originalImage) return;
    showFilled(true);
    // Works on a copy for the same reason as run: the owner may replace the handler during the
    // call.
    if (const auto action = handleSelectedImage) action(*originalImage);
    picker->dismiss();
}
