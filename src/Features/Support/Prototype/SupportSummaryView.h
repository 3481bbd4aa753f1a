#pragma once

#include "Features/Support/Prototype/SupportViewModel.h"
#include "Platform/UIKit/UILabel.h"

// A reported incident: its title, time and status.
class SupportSummaryView : public UIView {
public:
    void setData(const SupportHistoryModel& data);
    void showIfIncident(const std::any& data); // hidden otherwise

private:
    Outlet<UIView> boxStatus{this, "boxStatus"};
    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<UILabel> labelStatus{this, "labelStatus"};
    Outlet<UILabel> labelTime{this, "labelTime"};
};
