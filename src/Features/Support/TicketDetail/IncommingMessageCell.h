#pragma once

#include "Features/Support/TicketDetail/BaseChatCollectionViewCell.h"
#include "Platform/UIKit/UIBezierPath.h"

// A message of the type "S", on the right.
class IncommingMessageCell : public BaseChatCollectionViewCell {
public:
    IncommingMessageCell() : BaseChatCollectionViewCell(AllCorners & ~TopRight) {}
};
