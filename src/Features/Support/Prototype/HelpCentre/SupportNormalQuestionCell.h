#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UILabel.h"

class SupportNormalQuestionCell : public BaseTableViewCell {
public:
    void setData(const QString& title) { labelTitle->setText(title); }

private:
    Outlet<UILabel> labelTitle{this, "labelTitle"};
};
