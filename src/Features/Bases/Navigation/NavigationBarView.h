#pragma once

#include "Features/Bases/Navigation/NavigationBarDelegate.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ImageAssetsString.h"
#include "Supports/Theme/String+Fonts.h"

// The bar at the top of most screens: the way back, a title, and an icon or a short text on the right.
//
//     naviView = loadView<NavigationBarView>();
//     naviView->addToParentView(*naviBox, {.title = String::tai_khoan()}, shared(this));
class NavigationBarView : public UIView {
public:
    // Colours are hexadecimal.
    struct Theme {
        QString bgColor = "FFFFFF"; // empty: transparent
        QString color = "333333";   // of the title, the back arrow and the text on the right
        QString colorIcon = "333333";
        QString title; // not translated; shown on one line
        QString titleFont = String::fontBoldTheme();
        double titleFontSize = 16;
        NSTextAlignment titleTextAlignment = NSTextAlignment::Center;
        QString iconRight;
        QString textRight; // translated
        QString iconLeft =
            ImageAssetsString::ic_back_template_24_24; // empty: no way back; the picture is always the arrow
    };

    // For a bar that lies on its screen's gradient.
    static Theme transparent(const QString& title, const QString& iconRight = {}, const QString& textRight = {});

    std::weak_ptr<NavigationBarDelegate> delegate;
    Theme theme{.title = " "};

    void addToParentView(UIView& parent, const Theme& theme, const std::weak_ptr<NavigationBarDelegate>& delegate);
    // Shows the theme. Also done whenever the bar gets a new parent, which undoes what was changed since.
    void initView();

    void setTitle(const QString& title);
    void showBackButton(bool show);
    void showTextRight(bool show, const QString& text);
    // The picture at the address, or else the one of that name: in that colour, or round.
    void showNetworkRightImage(bool show, const std::optional<QString>& url, const QString& named = {},
                               const QString& rightTinColor = {});
    void showLocalRightImage(bool show);
    void showUnderline(bool show);

    void awakeFromNib() override;
    void didMoveToSuperview() override;

private:
    void onBackPress();
    void onRightButtonPress();

    Outlet<UILabel> rightLabelText{this, "rightLabelText"};
    Outlet<UIImageView> leftImage{this, "leftImage"};
    Outlet<UILabel> titleLabel{this, "titleLabel"};
    Outlet<UIImageView> rightImage{this, "rightImage"};
    Outlet<UIView> backView{this, "backView"};
    Outlet<UIView> underlineView{this, "underlineView"};
    Outlet<UIView> rightView{this, "rightView"};
};
