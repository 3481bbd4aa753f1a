#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

enum class EmptyCellType { NOTIFICATION, HISTORY };

// The one row of a list that has nothing to show. As it is loaded, it is the history's.
class WalletEmptyHistoryCell : public BaseTableViewCell {
public:
    void setCell(EmptyCellType cellType);

private:
    Outlet<UIImageView> emptyImage{this, "emptyImage"};
    Outlet<UILabel> messageLabel{this, "messageLabel"};
};
