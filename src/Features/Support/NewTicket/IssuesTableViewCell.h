#pragma once

#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UITableViewCell.h"

class IssuesTableViewCell : public UITableViewCell {
public:
    void setupCell(const QString& title) { topicLabel->setText(title); }

private:
    Outlet<UILabel> topicLabel{this, "topicLabel"};
};
