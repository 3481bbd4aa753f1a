/*
 * Fills a message bubble and rounds its corners again on each layout, when its size may have
 * changed.
 */
#include "Features/Support/TicketDetail/BaseChatCollectionViewCell.h"

#include "Supports/Extensions/UIView+Appearance.h"

void BaseChatCollectionViewCell::bindData(const QString& message, const QString& time) {
    messageLabel->setText(message);
    timeLabel->setText(time);
}

void BaseChatCollectionViewCell::layoutSubviews() { customRoundCorners(*bubbleView, roundCorners, 16); }
