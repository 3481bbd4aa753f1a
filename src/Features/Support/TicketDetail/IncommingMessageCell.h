#pragma once

#include "Features/Support/TicketDetail/BaseChatCollectionViewCell.h"
#include "Platform/UIKit/UIBezierPath.h"

// The support's answer, of the type "S", on the left.
class IncommingMessageCell : public BaseChatCollectionViewCell {
public:
    IncommingMessageCell() : BaseChatCollectionViewCell(AllCorners & ~TopRight) {}
};
