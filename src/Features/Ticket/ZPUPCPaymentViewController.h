#pragma once

#include "Features/Bases/Web/WebBaseViewController.h"

// The operator's checkout page. It gets the host's "url" and "option" through its function `onPayment`, and ends the
// flow with the message "onClose" or "onPaymentSuccess", whose body the host hears. Pages of other origins, which the
// user may reach from there, get nothing and can end nothing.
class ZPUPCPaymentViewController : public WebBaseViewController,
                                   public WKNavigationDelegate,
                                   public WKScriptMessageHandler {
public:
    void viewDidLoad() override;

    void webViewDidFinish(WKWebView*) override { callPaymentFunction(); }
    void webViewDidReceiveHTTPError(WKWebView*, int) override { showLoadFailure(); }
    void webViewDidFail(WKWebView*) override { showLoadFailure(); }
    void userContentControllerDidReceive(const WKScriptMessage& message) override;

private:
    QString checkoutOrigin() const;
    void callPaymentFunction();
    void showLoadFailure();
    void end(bool isComplete, const std::any& answer);

    bool hasNotice = false; // whose button ends the flow
};
