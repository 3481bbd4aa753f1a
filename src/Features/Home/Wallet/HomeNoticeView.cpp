/*
 * Starts as a plain notice filled from layout attributes, and can later be given a background
 * picture with a matching text colour.
 */
#include "Features/Home/Wallet/HomeNoticeView.h"

#include "Supports/Extensions/UIImageView+LoadUrl.h"

static const Registered<HomeNoticeView> registered;

// The colour changes with the picture: on the plain background it might not be readable.
void HomeNoticeView::dress(const std::optional<QString>& pictureUrl, const UIColor& textColor) {
    if (!pictureUrl) return;
    loadUrl(*picture, *pictureUrl, weakly(this, [this, textColor](const std::optional<UIImage>& image) {
        // A picture that fails to load leaves the plain look untouched, with its own colours.
        if (!image) return;
        picture->setHidden(false);
        titleLabel->setTextColor(textColor);
        messageLabel->setTextColor(textColor);
        setTintColor(textColor);
    }));
}

bool HomeNoticeView::setAttribute(const QString& name, const QString& value) {
    static const Attributes<HomeNoticeView> attributes{
        {"icon", [](auto& view, auto& value) { view.icon->setImage(UIImage::named(value)); }},
        {"title", [](auto& view, auto& value) { view.titleLabel->setText(value); }},
        {"message", [](auto& view, auto& value) { view.messageLabel->setText(value); }},
        {"leadsOn", [](auto& view, auto& value) { view.arrow->setHidden(value != "true"); }},
    };
    // The notice's own names are tried first; a name it doesn't know goes to `UIView`.
    return attributes.set(*this, name, value) || UIView::setAttribute(name, value);
}
