/*
 * Shows a web address with its host's name above it. The button is connected before the address is
 * checked, so the screen can be left even when no page is made.
 */
#include "Platform/Web/SFSafariViewController.h"

#include "Platform/UIKit/UIApplication.h"

static const Registered<SFSafariViewController> registered;

std::function<std::shared_ptr<UIView>(const URL&)> SFSafariViewController::openPage = [](const URL& url) {
    const auto page = std::make_shared<WKWebView>(QRectF(), WKWebViewConfiguration{.isBrowser = true});
    page->load({.url = url});
    return page;
};

void SFSafariViewController::viewDidLoad() {
    doneButton->addAction(UIControl::TouchUpInside, [this] { dismiss(); });
    if (!UIApplication::shared().canOpenURL(url)) return;
    hostLabel->setText(url.host());
    const auto page = openPage(url);
    // Another kind of view reports no changes, so the label keeps the first host.
    if (auto* web = dynamic_cast<WKWebView*>(page.get())) web->navigationDelegate = shared(this);
    pageView->addSubview(page);
    page->fillSuperview();
}
