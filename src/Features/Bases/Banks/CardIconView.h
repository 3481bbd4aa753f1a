#pragma once

#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// A bank or a service in a row of four: its logo over its name. Dimmed, it still takes taps.
class CardIconView : public UIView {
public:
    void show(const QString& name, const QString& logoUrl, std::function<void()> onPress);
    void setState(bool isEnabled, bool isUnderMaintenance = false);
    void clear();

    void awakeFromNib() override;

private:
    std::function<void()> onPress;

    Outlet<UIView> iconBox{this, "iconBox"};
    Outlet<UIImageView> imageIcon{this, "imageIcon"};
    Outlet<UILabel> labelIcon{this, "labelIcon"};
    Outlet<UIView> maintainView{this, "maintainView"};
};
