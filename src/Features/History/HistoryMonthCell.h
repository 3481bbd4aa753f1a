#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UILabel.h"

// The header over a month's transactions.
class HistoryMonthCell : public BaseTableViewCell {
public:
    void setTitle(const QString& text) { labelTitle->setText(text); }

private:
    Outlet<UILabel> labelTitle{this, "labelTitle"};
};
