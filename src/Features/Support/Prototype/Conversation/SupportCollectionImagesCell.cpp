#include "Features/Support/Prototype/Conversation/SupportCollectionImagesCell.h"

#include "Features/Support/Prototype/Conversation/SupportImageMessageRightCell.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/UIView+Subviews.h"

static const Registered<SupportCollectionImagesCell> registered;

void SupportCollectionImagesCell::setData(const QList<SupportCollectionImagesModel>& data) {
    clearSubviews(*this);
    for (const auto& [url, imageData] : data) {
        const auto tile = loadView<SupportImageMessageRightCell>();
        if (url) tile->setImage(*url);
        if (imageData) tile->setImageData(*imageData);
        tile->setTranslatesAutoresizingMaskIntoConstraints(false);
        addSubview(tile);
    }
}
