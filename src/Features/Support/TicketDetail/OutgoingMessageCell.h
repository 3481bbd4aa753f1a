#pragma once

#include "Features/Support/TicketDetail/BaseChatCollectionViewCell.h"
#include "Platform/UIKit/UIBezierPath.h"

// A message of the type "R", on the left.
class OutgoingMessageCell : public BaseChatCollectionViewCell {
public:
    OutgoingMessageCell() : BaseChatCollectionViewCell(AllCorners & ~TopLeft) {}
};
