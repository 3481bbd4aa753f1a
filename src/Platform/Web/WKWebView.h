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
    virtual void webViewDidChangeLoading(WKWebView*) {} // it has begun or ended
    virtual void webViewDidChangeURL(WKWebView*) {}     // another page begins to show
    // The page came with a status of 400 or more. It shows like any other: `webViewDidFinish` follows.
    virtual void webViewDidReceiveHTTPError(WKWebView*, int /*statusCode*/) {}
    virtual void webViewDidFinish(WKWebView*) {}
    // A page can't be reached, or breaks off. What is no page, such as a download or the address of an app, leaves the
    // one that shows as it is, and fails only where there is none. The way back to a page that a form had brought leaves
    // it too.
    virtual void webViewDidFail(WKWebView*) {}
};

struct WKWebViewConfiguration {
    std::shared_ptr<WKUserContentController> userContentController = nullptr;
    bool isBrowser = false; // for any page of the web: takes plain http too, and has cookies of its own
};

// A web page. Dialogs and new windows that its scripts ask for have no effect; links to a phone number or a mail
// address open outside. In a process where the web engine can't run, every load fails, and standard error says what the
// host must set.
class WKWebView : public WidgetView {
public:
    // The configuration is read now.
    explicit WKWebView(const QRectF& frame = {}, const WKWebViewConfiguration& configuration = {});
    ~WKWebView() override;

    std::weak_ptr<WKNavigationDelegate> navigationDelegate;

    void load(const URLRequest& request);                         // its address, within its time-out
    void loadHTMLString(const QString& html, const URL& baseURL); // up to some 2 MB
    URL url() const;                                              // of the page that shows
    bool isLoading() const;
    // Something may have been done there: a press or a key has reached the page, or it has gone on after it had loaded.
    bool hasBeenUsed() const;
    void evaluateJavaScript(const QString& script);

    // Cookies and all else that pages have stored is gone for those that are made from now on.
    static void forgetUser();

private:
    class Page;

    Page* openPage(); // none: the load fails

    const std::map<QString, std::weak_ptr<WKScriptMessageHandler>> handlers;
    const bool isBrowser;
    QPointer<Page> page; // made for the first load
};
