#pragma once

#include "Features/Support/TicketDetail/BaseChatCollectionViewCell.h"
#include "Platform/UIKit/UIBezierPath.h"

// The user's own message, of the type "R", on the right.
class OutgoingMessageCell : public BaseChatCollectionViewCell {
public:
    OutgoingMessageCell() : BaseChatCollectionViewCell(AllCorners & ~TopLeft) {}
};
