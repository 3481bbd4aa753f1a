#pragma once

#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"
#include "Supports/Theme/ZPColor.h"

// A row of a menu: an icon, a title with a note, and an arrow.
class FunctionMenu : public UIView {
public:
    using Icon = std::optional<UIImage>;

    // The first icon stands on a tile; the second needs none, and shows in its place.
    void initView(const QString& title, const std::optional<QString>& note, const Icon& leffIcon1,
                  const Icon& leffIcon2, bool showSeparator = false, const UIColor& arrowColor = ZPColor::icon.color());
    void addToParent(UIView& parent, const QString& title, const std::optional<QString>& note, const Icon& leffIcon1,
                     const Icon& leffIcon2, bool showSeparator = false,
                     const UIColor& arrowColor = ZPColor::icon.color());
    void setTitle(const std::optional<QString>& title) { titleLabel->setText(title); }

    std::function<void()> onPressMenu;

    void awakeFromNib() override;
    void onTapViewHandler(UIView&);

private:
    Outlet<UIView> leftView{this, "leftView"};
    Outlet<UIImageView> leftIcon1{this, "leftIcon1"};
    Outlet<UIImageView> leftIcon2{this, "leftIcon2"};
    Outlet<UILabel> titleLabel{this, "titleLabel"};
    Outlet<UILabel> noteLabel{this, "noteLabel"};
    Outlet<UIImageView> rightIcon{this, "rightIcon"};
    Outlet<UIView> separator{this, "separator"};
};
