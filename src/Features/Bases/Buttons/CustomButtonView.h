#pragma once

#include "Features/Bases/Buttons/GradientTheme.h"
#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UIActivityIndicatorView.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ColorName.h"
#include "Supports/Theme/String+Fonts.h"

// The kit's push button, in one of the tenant's looks or in one of its own:
//
//     buttonSubmit = loadView<CustomButtonView>();
//     buttonSubmit->addToParent(*buttonBox, String::tiep_tuc(), [this] { submit(); });
class CustomButtonView : public UIView {
public:
    using GradientTheme = ::GradientTheme;

    struct Theme {
        UIColor backgroundColor;
        UIColor textColor;
        UIColor borderColor = ColorName::appNormalTextColor.color();
        double borderWidth = 0;
        double borderRadius = 0;
        double fontSize = 16;
        QString fontName = String::fontBoldTheme();
        QString leftImageIcon;
        bool hasImageTintColor = true; // the icon in the colour of the title
        std::optional<GradientTheme> gradient;
    };

    // The tenant's looks: 1 for the main button, 2 for the others, 3 for the identity check. 0 is the theme that comes
    // with it.
    enum ThemeType { type_0, type_1, type_2, type_3 };

    CustomButtonView() { followSubviews(); }

    void addToParent(UIView& parent, const std::optional<QString>& title, std::function<void()> onPress,
                     ThemeType themeType = type_1, const std::optional<Theme>& theme = std::nullopt);
    void updateLayout(ThemeType themeType, const std::optional<Theme>& theme = std::nullopt);
    void setTitle(const QString& title) { labelTitle->setText(title); }

    // Grey and without touches, or as the theme has it. Does nothing without a theme, as does the change of gradient.
    void disableView(bool disable = true, bool withLoading = false);
    // Hexadecimal colours over those of the theme; none leaves a colour as it is.
    void changeColor(const std::optional<QString>& bgColor, const std::optional<QString>& color = std::nullopt,
                     const std::optional<QString>& borderColor = std::nullopt);
    void changeGradientColor(const std::optional<QList<UIColor>>& bgColors);
    void resetColor(); // to the theme's plain colours

    void awakeFromNib() override;
    void layoutSubviews() override { paintGradients(); }

private:
    void onPress();
    void setData();
    void showIcon();
    void showThemeColors();
    void setTitleColor(const std::optional<UIColor>& color);
    void setFillColor(const UIColor& color);
    void paintGradients();

    std::optional<Theme> theme;
    std::function<void()> onPressButton;
    bool disable = false;
    QList<UIColor> titleGradient, fillGradient; // empty while a plain colour shows

    Outlet<UIView> buttonView{this, "buttonView"};
    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<UIImageView> imageLeft{this, "imageLeft"};
    Outlet<NSLayoutConstraint> consCenterLabel{this, "consCenterLabel"};
    Outlet<UIActivityIndicatorView> loadingView{this, "loadingView"};
};
