/*
 * Shows one message, which the caller supplies as NoneBillData, so the same cell serves lists with
 * different wording.
 */
#pragma once

#include "Features/Bills/Lists/BillRows.h"
#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UITableViewCell.h"

// Says that nothing is saved.
class NoneBillSavedTableCell : public UITableViewCell {
public:
    void setData(const NoneBillData& noneBillData) { labelMessage->setText(noneBillData.title); }

private:
    Outlet<UILabel> labelMessage{this, "labelMessage"};
};
