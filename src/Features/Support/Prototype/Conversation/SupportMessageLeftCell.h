#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UILabel.h"

class SupportMessageLeftCell : public BaseTableViewCell {
public:
    void setMessage(const QString& content) { labelMessage->setText(content); }

private:
    Outlet<UILabel> labelMessage{this, "labelMessage"};
};
