#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

class NotificationItem;

// A message in the inbox, dimmed once it has been read.
class NotificationItemCell : public BaseTableViewCell {
public:
    void setCell(const NotificationItem& data);
    void updateReadCell() { dimBackground->setHidden(false); }

    // How long ago a "yyyyMMddHHmmss" was; after 25 hours, its date. Any other text stays as it is.
    static QString timeText(const QString& time);

    void awakeFromNib() override;
    void setSelected(bool selected, bool animated) override;

private:
    Outlet<UIView> container{this, "container"};
    Outlet<UIView> dimBackground{this, "dimBackground"};
    Outlet<UILabel> subTitle{this, "subTitle"};
    Outlet<UILabel> title{this, "title"};
    Outlet<UILabel> timeLabel{this, "timeLabel"};
    Outlet<UILabel> bodyLabel{this, "bodyLabel"};
    Outlet<UIImageView> icon{this, "icon"};
};
