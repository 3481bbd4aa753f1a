/*
 * Shows a web page with a close button and can end the whole flow from a notice. Loading the
 * screen builds the web view from the configuration as it stands then, fits it into its container
 * and loads the stored address. The notice marks itself in `modalFrom`, and its closing leads
 * through `onModalClose` to `endFlow`.
 */
#include "Features/Bases/Web/WebBaseViewController.h"

#include "Features/Bases/Screens/CloseController.h"
#include "Features/Bases/Sheets/InfomationModalView.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bases/Views/PressFeedback.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<WebBaseViewController> registered;

void WebBaseViewController::viewDidLoad() {
    registerTapGesture(this, *closeBox);
    webView = std::make_shared<WKWebView>(QRectF(), webConfiguration);
    webViewContainer->addSubview(webView);
    webView->fillSuperview();
    loadRequest(url);
}

// Needs the web view that `viewDidLoad` makes, unless the address is refused. A refused address is
// dropped without a message, and both the page and the stored `url` stay as they were.
void WebBaseViewController::loadRequest(const QString& url) {
    if (url.isEmpty() || (checkWhiteList && !ResponseAppConfig::isAllowedUrl(url))) return;
    this->url = url;
    webView->load({.url = URL(url)});
}

void WebBaseViewController::hideHeader() {
    headerView->setHidden(true);
    headerView->setHeight(0);
}

void WebBaseViewController::onTapViewHandler(UIView&) { closeController(*this); }

void WebBaseViewController::showModalTokenInvalid(const QString& title, const std::optional<QString>& content) {
    // Lets `onModalClose` tell this notice from other modals, whose closing must not end the flow.
    modalFrom = ModalType::tokenInvalid;
    const auto notice = loadView<InfomationModalView>();
    notice->initView(title, content);
    notice->isCounter = ZPay::shared()->flow->exportRouter != RouteExport::HOME;
    const ModalData modalData{
        .textSubmitButton = String::hoan_thanh(), .contentHeight = InfomationModalView::height, .childView = notice};
    WireframeService::openModal(ModalServiceType::commonPopup{modalData, shared(this)});
}

void WebBaseViewController::onModalClose() {
    if (modalFrom != ModalType::tokenInvalid) return;
    // Set before `endFlow`, so the flow already carries the flag when it gets its answer.
    ZPay::shared()->flow->isInValidData = true;
    endFlow(QString());
}

void WebBaseViewController::endFlow(const std::any& answer) {
    // The closure holds its own copies of the answer and of the flow pointer, so it needs nothing
    // from this controller when it runs.
    closeController(*this, true, [answer, flow = ZPay::shared()->flow] { flow->answer(answer); });
}
