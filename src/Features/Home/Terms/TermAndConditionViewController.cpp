/*
 * Shows the terms page in a web view that fills its container, under a title and with a button
 * that closes the screen.
 */
#include "Features/Home/Terms/TermAndConditionViewController.h"

#include "Features/Bases/Screens/CloseController.h"
#include "Platform/Web/WKWebView.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<TermAndConditionViewController> registered;

void TermAndConditionViewController::viewDidLoad() {
    lblTitle->setText(String::TAndCTitle());
    btnClose->addTarget(this, &TermAndConditionViewController::onClosePress, UIControl::TouchUpInside);
    const auto webView = std::make_shared<WKWebView>();
    webViewContainer->addSubview(webView);
    webView->fillSuperview();
    // The path is appended without a separator, so `homePage` has to end in a slash. An address
    // that isn't on the web leaves the view empty.
    if (const URL page(Settings::shared().homePage + "terms_conditions"); page.isOnWeb()) webView->load({.url = page});
}

void TermAndConditionViewController::onClosePress() { closeController(*this); }
