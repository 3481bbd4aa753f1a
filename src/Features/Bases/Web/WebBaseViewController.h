#pragma once

#include "Features/Bases/Sheets/ModalDelegate.h"
#include "Features/Bases/Sheets/ModalType.h"
#include "Platform/UIKit/UIViewController.h"
#include "Platform/Web/WKWebView.h"
#include "Supports/Router/ScreenInput.h"

// A web page with a button to close it. Only the first address must be on the remote configuration's list; the page's
// own links lead anywhere. A subclass changes the configuration before the screen loads.
class WebBaseViewController : public UIViewController, public ScreenInput, public WebPageInput, public ModalDelegate {
public:
    void viewDidLoad() override;
    QString nibName() const override { return "WebBaseViewController"; }

    void loadRequest(const QString& url);
    void hideHeader();
    // A notice that the session is invalid. When it closes, so does the screen, and the flow ends.
    void showModalTokenInvalid(const QString& title, const std::optional<QString>& content);
    void onModalClose() override;
    void onModalSubmit() override { onModalClose(); }

    void onTapViewHandler(UIView& mView);

protected:
    // Closes the screen, and hands the host the answer.
    void endFlow(const std::any& answer);

    std::shared_ptr<WKWebView> webView;
    WKWebViewConfiguration webConfiguration;
    ModalType modalFrom = ModalType::unknow;
    bool checkWhiteList = true;

private:
    Outlet<UIView> headerView{this, "headerView"};
    Outlet<UIView> closeBox{this, "closeBox"};
    Outlet<UIView> webViewContainer{this, "webViewContainer"};
};
