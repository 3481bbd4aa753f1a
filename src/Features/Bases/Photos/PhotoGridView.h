#pragma once

#include "Platform/UIKit/UICollectionView.h"
#include "Platform/UIKit/UIImage.h"
#include "Platform/UIKit/UILabel.h"

// Up to five photos that wait to be sent, under a heading that counts them, and the tile that asks for one more. The
// owner hears of that tile, and adds the photo under a name of its own.
class PhotoGridView : public UIView, public UICollectionViewDelegate {
public:
    struct Photo {
        UIImage image;
        QString name;
        QString base64; // of its JPEG
    };

    const QList<Photo>& photos() const { return attached; }
    bool add(const UIImage& image, const QString& name); // false: it can't be encoded

    std::function<void(const UIImage&)> onPicked; // from the photo library
    std::function<void()> onTakePhoto;            // if set, in place of the library
    std::function<void(qsizetype index)> onOpen;
    std::function<void()> onRemoved;

    void awakeFromNib() override;

private:
    static constexpr qsizetype maxPhotos = 5;

    void remove(qsizetype index);
    void showPhotos();

    qsizetype numberOfItems(UICollectionView&) override { return qMin(attached.size() + 1, maxPhotos); }
    std::optional<QSizeF> sizeForItemAt(UICollectionView& grid, qsizetype) override;
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView& grid, qsizetype item) override;

    QList<Photo> attached;

    Outlet<UILabel> countPhotoLabel{this, "countPhotoLabel"};
    Outlet<UICollectionView> photoCollection{this, "photoCollection"};
};
