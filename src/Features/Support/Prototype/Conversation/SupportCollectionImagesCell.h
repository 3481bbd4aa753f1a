#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Features/Support/Prototype/Conversation/SupportMessage.h"

// A strip of the user's pictures.
class SupportCollectionImagesCell : public BaseTableViewCell {
public:
    void setData(const QList<SupportCollectionImagesModel>& data);
};
