#pragma once

#include "Platform/UIKit/UICollectionViewCell.h"
#include "Platform/UIKit/UILabel.h"

// A message of a ticket's thread, in a bubble that has one square corner.
class BaseChatCollectionViewCell : public UICollectionViewCell {
public:
    void bindData(const QString& message, const QString& time);
    void layoutSubviews() override;

protected:
    explicit BaseChatCollectionViewCell(int roundCorners) : roundCorners(roundCorners) { followSubviews(); }

private:
    const int roundCorners;

    Outlet<UILabel> messageLabel{this, "messageLabel"};
    Outlet<UILabel> timeLabel{this, "timeLabel"};
    Outlet<UIView> bubbleView{this, "bubbleView"};
};
