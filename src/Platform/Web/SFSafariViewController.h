#pragma once

#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UIViewController.h"
#include "Platform/Web/WKWebView.h"

// The in-app browser: a page of the web under the name of its host, and a button to leave it. Any other address shows
// nothing.
class SFSafariViewController : public UIViewController, public WKNavigationDelegate {
public:
    explicit SFSafariViewController(const URL& url = URL()) : url(url) {}

    const URL url;

    // Makes the view that shows the page. A host or a test may put its own here.
    static std::function<std::shared_ptr<UIView>(const URL&)> openPage;

    void viewDidLoad() override;
    void webViewDidChangeURL(WKWebView* page) override { hostLabel->setText(page->url().host()); }

private:
    Outlet<UIButton> doneButton{this, "doneButton"};
    Outlet<UILabel> hostLabel{this, "hostLabel"};
    Outlet<UIView> pageView{this, "pageView"};
};
