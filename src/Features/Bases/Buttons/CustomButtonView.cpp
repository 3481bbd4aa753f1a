/*
 * Paints a button from a theme and runs its closure on a tap. addToParent() places it and
 * updateLayout() picks the theme, which later colour changes cover but don't alter, so that
 * enabling or resetting the button can read it back. Title and fill each have a plain colour and a
 * list of gradient colours; a list that isn't empty is painted over the plain colour at each
 * layout. Setting a plain colour therefore empties the list.
 */
#include "Features/Bases/Buttons/CustomButtonView.h"

#include "Features/Bases/Views/PressFeedback.h"
#include "Platform/UIKit/CALayer.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/UIView+Gradient.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<CustomButtonView> registered;

static CustomButtonView::Theme tenantTheme(CustomButtonView::ThemeType type) {
    static constexpr struct {
        const ZPColor &start, &end, &title;
    } looks[] = {
        {ZPColor::startGradientButon, ZPColor::endGradientButon, ZPColor::textColorButtonFill},
        {ZPColor::startGradientDefaultButon, ZPColor::endGradientDefaultButon, ZPColor::defaultTextButton},
        {ZPColor::startGradientKycButon, ZPColor::endGradientKycButon, ZPColor::kycTextButton},
    };
    // type_1 is row 0 and type_3 is row 2. type_0 has no row and must not get here; updateLayout()
    // sees to that. A new type needs its row in the same order.
    const auto& look = looks[type - CustomButtonView::type_1];
    // One tenant has titles in the colour of the buttons.
    const bool isReadable = look.title.color() != look.start.color();
    // Only the title switches to the other colour; the border keeps the look's own title colour.
    const auto title = (isReadable ? look.title : ZPColor::textColorButtonFill).color();
    return {.textColor = title,
            .borderColor = look.title.color(),
            .borderWidth = type == CustomButtonView::type_1 ? 0.0 : 1.0,
            .borderRadius = 8,
            .gradient = GradientTheme{.angleInDegs = 135, .bgGradientColor = {{look.start.color(), look.end.color()}}}};
}

void CustomButtonView::awakeFromNib() {
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, [this] { onPress(); })));
}

void CustomButtonView::addToParent(UIView& parent, const std::optional<QString>& title, std::function<void()> onPress,
                                   ThemeType themeType, const std::optional<Theme>& theme) {
    labelTitle->setText(title);
    onPressButton = std::move(onPress);
    parent.addSubview(shared(this));
    // Needs the superview that addSubview() has just given it.
    fillSuperview();
    updateLayout(themeType, theme);
}

void CustomButtonView::updateLayout(ThemeType themeType, const std::optional<Theme>& theme) {
    // type_0 without a theme leaves none, and setData() then changes nothing.
    this->theme = themeType == type_0 ? theme : tenantTheme(themeType);
    setData();
}

void CustomButtonView::setData() {
    if (!theme) return;
    if (!theme->leftImageIcon.isEmpty()) showIcon();
    showThemeColors();
    labelTitle->setFont(UIFont::named(theme->fontName, theme->fontSize));
    auto& layer = buttonView->layer();
    layer.setCornerRadius(theme->borderRadius);
    layer.setBorderColor(theme->borderColor);
    layer.setBorderWidth(theme->borderWidth);
}

void CustomButtonView::showIcon() {
    consCenterLabel->setConstant(15);
    auto image = UIImage::named(theme->leftImageIcon);
    // As a template the image takes the tint set below; otherwise it keeps its own colours.
    if (image && theme->hasImageTintColor) image = image->asTemplate();
    imageLeft->setImage(image);
    imageLeft->setHidden(!image);
    imageLeft->setTintColor(theme->textColor);
}

void CustomButtonView::showThemeColors() {
    // Plain colours go first, because their setters empty the gradients that are filled in below.
    setTitleColor(theme->textColor);
    setFillColor(theme->backgroundColor);
    if (!theme->gradient) return;
    titleGradient = theme->gradient->textGradientColor.value_or(QList<UIColor>());
    fillGradient = theme->gradient->bgGradientColor.value_or(QList<UIColor>());
    // The gradients need the final size, so painting is left to layoutSubviews().
    setNeedsLayout();
}

void CustomButtonView::setTitleColor(const std::optional<UIColor>& color) {
    // Otherwise the next layout would paint the old gradient over the new colour.
    titleGradient.clear();
    labelTitle->setTextColor(color);
}

void CustomButtonView::setFillColor(const UIColor& color) {
    fillGradient.clear();
    buttonView->setBackgroundColor(color);
}

// They are as large as what they paint, and so painted anew whenever its size changes.
void CustomButtonView::paintGradients() {
    // A list that isn't empty implies a theme with a gradient, so both can be read here unchecked.
    if (!titleGradient.isEmpty())
        applyGradientWith(*labelTitle, theme->gradient->angleInDegs, titleGradient,
                          theme->gradient->locationTextGradient);
    if (!fillGradient.isEmpty())
        buttonView->setBackgroundColor(gradientColor(*buttonView, theme->gradient->angleInDegs, fillGradient, 0,
                                                     theme->gradient->locationBgGradient)
                                           .value_or(UIColor::clear));
}

void CustomButtonView::disableView(bool disable, bool withLoading) {
    if (!theme) return;
    this->disable = disable;
    setUserInteractionEnabled(!disable);
    if (disable) {
        // The theme itself stays untouched, and showThemeColors() restores colours and gradients
        // from it later.
        setTitleColor(ColorName::disableTextColor.color());
        setFillColor(ColorName::disableViewColor.color());
    } else {
        showThemeColors();
    }
    // The spinner takes the place of the title, and only on a disabled button: disableView(false,
    // true) shows the title.
    const bool isLoading = disable && withLoading;
    loadingView->setHidden(!isLoading);
    labelTitle->setHidden(isLoading);
}

void CustomButtonView::changeColor(const std::optional<QString>& bgColor, const std::optional<QString>& color,
                                   const std::optional<QString>& borderColor) {
    // Going through the setters also drops the gradient, which would otherwise cover the given
    // colour at the next layout.
    if (color) setTitleColor(hex2UIColor(*color));
    if (bgColor) setFillColor(hex2UIColor(*bgColor));
    if (borderColor) buttonView->layer().setBorderColor(hex2UIColor(*borderColor));
}

void CustomButtonView::changeGradientColor(const std::optional<QList<UIColor>>& bgColors) {
    if (!theme || !bgColors) return;
    // A theme without a gradient has no angle to paint with, so the button falls back to its plain
    // fill.
    if (!theme->gradient) return setFillColor(theme->backgroundColor);
    fillGradient = *bgColors;
    // Painted at once, since a change of colours alone brings no layout.
    paintGradients();
}

void CustomButtonView::resetColor() {
    // Gradients stay off after this, until updateLayout() or disableView(false) brings them back
    // from the theme.
    setTitleColor(theme ? std::optional(theme->textColor) : std::nullopt);
    setFillColor(theme ? theme->backgroundColor : UIColor::clear);
    buttonView->layer().setBorderColor(theme ? theme->borderColor : UIColor::clear);
}

void CustomButtonView::onPress() {
    showPressFeedback(*this, [this] { return disable; });
    // The copy keeps the running closure alive if it is replaced through addToParent().
    if (const auto action = onPressButton) action(); // which may give the button another one
}
