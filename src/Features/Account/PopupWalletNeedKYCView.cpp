/*
 * Fills the consent sentence with the brand name and links the terms once the view is placed in a
 * parent.
 */
#include "Features/Account/PopupWalletNeedKYCView.h"

#include "Features/Bases/Sheets/ModalViewController.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Configuration/Settings.h"

static const Registered<PopupWalletNeedKYCView> registered;

void PopupWalletNeedKYCView::didMoveToSuperview() {
    BaseUIView::didMoveToSuperview();
    setLinkActiveMore();
}

void PopupWalletNeedKYCView::setLinkActiveMore() {
    linkTerms->setText("Tôi đồng ý với các Điều khoản và Điều kiện khi kích hoạt " + Config::brandName());
    // Repeats a phrase of the sentence above, so the two have to be changed together.
    linkTerms->addLinks({{"Điều khoản và Điều kiện", Settings::shared().homePage + "terms_conditions"}});
    linkTerms->delegate = parentVC;
}
