#include "Features/Support/Prototype/Conversation/SupportCollectionImagesCell.h"

#include "Features/Support/Prototype/Conversation/SupportImageMessageRightCell.h"
#include "Platform/UIKit/LayoutFile.h"

static const Registered<SupportCollectionImagesCell> registered;

void SupportCollectionImagesCell::setData(const QList<SupportCollectionImagesModel>& data) {
    while (!subviews().empty()) subviews().back()->removeFromSuperview();
    for (const auto& [url, imageData] : data) {
        const auto tile = loadView<SupportImageMessageRightCell>();
        if (url) tile->setImage(*url);
        if (imageData) tile->setImageData(*imageData);
        tile->setTranslatesAutoresizingMaskIntoConstraints(false);
        addSubview(tile);
    }
}
