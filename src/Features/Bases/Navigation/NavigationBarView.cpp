/*
 * Lays a bar over its parent and paints it from a theme. addToParentView stores the theme and the
 * delegate before it adds the view, because gaining a parent runs didMoveToSuperview, and that
 * paints the bar through initView. The setters then change single parts until the next initView.
 * Taps go from the two side views to the delegate, which is held weakly.
 */
#include "Features/Bases/Navigation/NavigationBarView.h"

#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<NavigationBarView> registered;

NavigationBarView::Theme NavigationBarView::transparent(const QString& title, const QString& iconRight,
                                                        const QString& textRight) {
    return {.bgColor = "",
            .color = ZPColor::naviColorText.colorString(),
            .colorIcon = ZPColor::icon.colorString(),
            .title = title,
            .iconRight = iconRight,
            .textRight = textRight};
}

void NavigationBarView::awakeFromNib() {
    // The recogniser belongs to a view inside the bar, so a strong hold on the bar from its
    // closure would keep both alive for good.
    const auto onTap = [this](UIView& view, void (NavigationBarView::*action)()) {
        view.addGestureRecognizer(
            std::make_shared<UITapGestureRecognizer>(weakly(this, [this, action] { (this->*action)(); })));
    };
    onTap(*backView, &NavigationBarView::onBackPress);
    onTap(*rightView, &NavigationBarView::onRightButtonPress);
}

void NavigationBarView::addToParentView(UIView& parent, const Theme& theme,
                                        const std::weak_ptr<NavigationBarDelegate>& delegate) {
    this->theme = theme;
    this->delegate = delegate;
    parent.addSubview(shared(this));
    // Needs the parent, so it comes after addSubview.
    fillSuperview();
}

void NavigationBarView::didMoveToSuperview() {
    // Leaving a parent ends here too, then without a superview, and needs no painting.
    if (superview()) initView();
}

void NavigationBarView::initView() {
    setBackgroundColor(theme.bgColor.isEmpty() ? UIColor::clear : hex2UIColor(theme.bgColor));
    titleLabel->setTextColor(hex2UIColor(theme.color));
    titleLabel->setTextAlignment(theme.titleTextAlignment);
    // A font that isn't found by its name is replaced by the bold system font of the same size.
    titleLabel->setFont(UIFont::named(theme.titleFont, theme.titleFontSize)
                            .value_or(UIFont::systemFont(theme.titleFontSize, UIFont::Weight::Bold)));
    setTitle(theme.title);
    rightImage->setTintColor(hex2UIColor(theme.colorIcon));
    showBackButton(!theme.iconLeft.isEmpty());
    // Passes no tint, so the colorIcon set above stays in force. With an empty iconRight the
    // picture is hidden and otherwise left as it was.
    showNetworkRightImage(!theme.iconRight.isEmpty(), std::nullopt, theme.iconRight);
    showTextRight(!theme.textRight.isEmpty(), theme.textRight);
}

// The copy is needed because QString::replace changes the string in place. "A\nB" is shown as "A
// B".
void NavigationBarView::setTitle(const QString& title) { titleLabel->setText(QString(title).replace('\n', ' ')); }

void NavigationBarView::showBackButton(bool show) {
    leftImage->setTintColor(hex2UIColor(theme.color));
    backView->setHidden(!show);
}

void NavigationBarView::showTextRight(bool show, const QString& text) {
    rightLabelText->setText(show ? MultiLangueString::text(text) : QString());
    rightLabelText->setTextColor(hex2UIColor(theme.color));
    rightLabelText->setHidden(false);
    rightView->setHidden(false);
}

// The address wins over the name, and with neither the picture stays as it is. A named picture is
// made a template, because only a template takes on the tint; without rightTinColor it has the
// tint that was set last. A name that isn't found clears the picture.
void NavigationBarView::showNetworkRightImage(bool show, const std::optional<QString>& url, const QString& named,
                                              const QString& rightTinColor) {
    rightImage->setHidden(!show);
    if (url) return rightImage->setImage(URL(*url));
    if (named.isEmpty()) return;
    const auto image = UIImage::named(named);
    rightImage->setImage(image ? std::optional(image->asTemplate()) : std::nullopt);
    if (!rightTinColor.isEmpty()) rightImage->setTintColor(hex2UIColor(rightTinColor));
}

void NavigationBarView::showLocalRightImage(bool show) { rightImage->setHidden(!show); }
void NavigationBarView::showUnderline(bool show) { underlineView->setHidden(!show); }

void NavigationBarView::onBackPress() {
    // The locked pointer keeps the delegate alive during the call, even if going back closes its
    // screen.
    if (const auto delegate = this->delegate.lock()) delegate->onBackPress();
}

void NavigationBarView::onRightButtonPress() {
    if (const auto delegate = this->delegate.lock()) delegate->onRightButtonPress();
}
