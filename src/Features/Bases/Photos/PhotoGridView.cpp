/*
 * Keeps the attached photos in one list and redraws the whole grid from it after each change. A
 * pick or a camera tap only reaches the owner through the tile's callbacks; the owner then calls
 * add, which encodes the photo, stores it and refreshes the count and the tiles. A removal starts
 * at the tile, shrinks the list, reloads the grid and then tells the owner.
 */
#include "Features/Bases/Photos/PhotoGridView.h"

#include "Features/Bases/Photos/PhotoCollectionViewCell.h"
#include "Supports/Extensions/UIImage+Base64.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<PhotoGridView> registered;

void PhotoGridView::awakeFromNib() {
    photoCollection->layout.sectionInset.bottom = 10;
    photoCollection->setDelegate(shared(this));
    photoCollection->fitContent();
    showPhotos();
}

bool PhotoGridView::add(const UIImage& image, const QString& name) {
    const auto base64 = convertImageToBase64(image);
    if (!base64.isEmpty()) attached.append({image, name, base64});
    showPhotos(); // also without it: the tile that has picked it looks filled
    return !base64.isEmpty();
}

void PhotoGridView::remove(qsizetype index) {
    // The tile keeps the index it was filled with, so a late tap may point past a list that has
    // shrunk since.
    if (index >= attached.size()) return;
    attached.removeAt(index);
    showPhotos();
    if (onRemoved) onRemoved();
}

void PhotoGridView::showPhotos() {
    const auto count = QString("(%1/%2)").arg(attached.size()).arg(maxPhotos);
    countPhotoLabel->setText(addTextParam(String::count_photo_label(), count));
    photoCollection->reloadData();
}

std::optional<QSizeF> PhotoGridView::sizeForItemAt(UICollectionView& grid, qsizetype) {
    // Three tiles to a row: a grid 375 wide gives 375 / 3 - 10 = 115. The floor of 0 keeps the
    // side from going negative in a grid narrower than 30.
    const double side = qMax(grid.frame().width() / 3 - 10, 0.0);
    return QSizeF(side, side);
}

std::shared_ptr<UICollectionViewCell> PhotoGridView::cellForItemAt(UICollectionView& grid, qsizetype item) {
    using Type = PhotoCollectionViewCell::CellType;
    const auto tile = grid.dequeueReusableCell<PhotoCollectionViewCell>();
    // The item after the last photo is the empty tile. With five photos numberOfItems leaves no
    // room for it.
    item < attached.size() ? tile->renderImage(attached[item].image) : tile->clearImage();
    tile->cellType = onTakePhoto ? Type::camera : Type::add;
    tile->handleSelectedImage = onPicked;
    tile->handleTakePhoto = onTakePhoto;
    tile->handleRemoveImage = weakly(this, [this, item] { remove(item); });
    tile->handleFullscreenPhoto = weakly(this, [this, item] {
        if (onOpen && item < attached.size()) onOpen(item);
    });
    return tile;
}
