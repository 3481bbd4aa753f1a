#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Features/Support/Prototype/SupportSummaryView.h"

class SupportHistoryCell : public BaseTableViewCell {
public:
    void setData(const SupportHistoryModel& data) { summary->setData(data); }

private:
    Outlet<SupportSummaryView> summary{this, "summary"};
};
