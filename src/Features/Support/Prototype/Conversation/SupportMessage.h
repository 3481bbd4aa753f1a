#pragma once

#include "Platform/UIKit/UIImage.h"

#include <variant>

struct SupportMessageLeftModel { // of the support side
    QString text;
};

struct SupportMessageRightModel { // of the user
    QString text;
};

struct SupportMessageTimeModel {
    QString text;
};

struct SupportCollectionImagesModel {
    std::optional<QString> url;
    std::optional<UIImage> imageData;
};

// A row of the conversation. A number is a gap of so many points.
using SupportMessage = std::variant<int, SupportMessageLeftModel, SupportMessageRightModel, SupportMessageTimeModel,
                                    QList<SupportCollectionImagesModel>>;

QList<SupportMessage> sampleConversation();
