#include "Features/Bases/Linking/ExpandableView.h"

#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Platform/UIKit/UIScrollView.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<ExpandableView> registered;

QString ExpandableView::dataNotFound() {
    return "<body style=\"font-family:KoHo; color: #333333; font-size: 13px\">\n" + String::data_not_found() +
           "<br/>\n</body>";
}

void ExpandableView::awakeFromNib() {
    contentTextView->delegate = shared(this);
    contentTextView->linkTextAttributes.underline = false;
    headerView->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>(weakly(this, [this] { toggle(); })));
}

void ExpandableView::revealAtEndOf(UIScrollView& page) {
    scrollToItemAfterCollapsed = weakly(&page, [&page] {
        const double bottom = page.contentSize().height() - page.bounds().height();
        if (bottom > 0) page.setContentOffset({0, bottom}, true);
    });
}

void ExpandableView::toggle() {
    const bool opens = contentTextView->isHidden();
    const auto& font = contentTextView->font();
    if (opens)
        contentTextView->setAttributedText(isHtml ? NSAttributedString::fromHTML(contentString, font) : contentString);
    collapseIcon->setImage(UIImage::named(opens ? "caret_up" : "caret_down"));
    UIView::animate(0.15, [&] {
        contentTextView->setHidden(!opens);
        layoutIfNeeded();
    });
    if (!opens) return;
    delay(this, 100ms, [this] {
        if (scrollToItemAfterCollapsed) scrollToItemAfterCollapsed();
    });
}

bool ExpandableView::textViewShouldInteractWith(UITextView*, const QString& url) {
    WireframeService::openInAppBrowser(Route::WEBVIEW_SERVICE, url);
    return false;
}
