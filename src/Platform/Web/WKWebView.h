#pragma once

#include "Platform/Foundation/URLRequest.h"
#include "Platform/UIKit/WidgetView.h"
#include "Platform/Web/WKUserContentController.h"

class WKWebView;

enum class WKNavigationActionPolicy { Cancel, Allow };

class WKNavigationDelegate {
public:
    virtual ~WKNavigationDelegate() = default;

    // Before every navigation, also of frames, to a redirect's target and by a form. A refused address is never
    // requested.
    virtual WKNavigationActionPolicy webViewDecidePolicyFor(WKWebView*, const URL&) {
        return WKNavigationActionPolicy::Allow;
    }
    // A navigation that was refused or stopped reports no failure.
    virtual void webViewDidStartProvisionalNavigation(WKWebView*) {}
    // The page came with a status of 400 or more. It shows like any other: `webViewDidFinish` follows.
    virtual void webViewDidReceiveHTTPError(WKWebView*, int /*statusCode*/) {}
    virtual void webViewDidFinish(WKWebView*) {}
    virtual void webViewDidFailProvisionalNavigation(WKWebView*) {} // before the first content
    virtual void webViewDidFail(WKWebView*) {}                      // after it
};

struct WKWebViewConfiguration {
    std::shared_ptr<WKUserContentController> userContentController = nullptr;
    bool allowsPlainHTTP = false;
};

// A web page. Dialogs and new windows that its scripts ask for have no effect. In a process where the web engine
// can't run, every load fails, and standard error says what the host must set.
class WKWebView : public WidgetView {
public:
    // The configuration is read now.
    explicit WKWebView(const QRectF& frame = {}, const WKWebViewConfiguration& configuration = {});
    ~WKWebView() override;

    std::weak_ptr<WKNavigationDelegate> navigationDelegate;

    void load(const URLRequest& request);                         // its address, within its time-out
    void loadHTMLString(const QString& html, const URL& baseURL); // up to some 2 MB
    URL url() const;                                              // of the page that shows
    void evaluateJavaScript(const QString& script);

private:
    class Page;

    Page* openPage(); // none: the load fails

    const std::map<QString, std::weak_ptr<WKScriptMessageHandler>> handlers;
    const bool allowsPlainHTTP;
    QPointer<Page> page; // made for the first load
};
