#pragma once

#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// What the user has still to do or to wait for. A layout file gives it its icon, title and message, and says with
// `leadsOn` whether it shows an arrow.
class HomeNoticeView : public UIView {
public:
    // With the tenant's picture behind it, and the text colour that goes with that. Without a picture it stays as it
    // is.
    void dress(const std::optional<QString>& pictureUrl, const UIColor& textColor);

    bool setAttribute(const QString& name, const QString& value) override;

private:
    Outlet<UIImageView> picture{this, "picture"};
    Outlet<UIImageView> icon{this, "icon"};
    Outlet<UILabel> titleLabel{this, "titleLabel"};
    Outlet<UILabel> messageLabel{this, "messageLabel"};
    Outlet<UIView> arrow{this, "arrow"};
};
