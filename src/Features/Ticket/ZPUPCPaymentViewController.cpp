#include "Features/Ticket/ZPUPCPaymentViewController.h"

#include "Features/Bases/Alerts/SystemAlert.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<ZPUPCPaymentViewController> registered;

void ZPUPCPaymentViewController::viewDidLoad() {
    checkWhiteList = false;
    webConfiguration.userContentController = std::make_shared<WKUserContentController>();
    for (const char* name : {"onClose", "onPaymentSuccess"})
        webConfiguration.userContentController->add(shared(this), name);
    WebBaseViewController::viewDidLoad();
    webView->navigationDelegate = shared(this);
    hideHeader();
    if (!URL(url).isOnWeb()) showLoadFailure(); // without the setting nothing loads, and so nothing fails
}

// As a page writes its own: without the usual port.
QString ZPUPCPaymentViewController::checkoutOrigin() const {
    auto origin = URL(url).qurl();
    if (origin.port() == 443) origin.setPort(-1);
    return origin.toString(QUrl::RemoveUserInfo | QUrl::RemovePath | QUrl::RemoveQuery | QUrl::RemoveFragment |
                           QUrl::FullyEncoded);
}

void ZPUPCPaymentViewController::callPaymentFunction() {
    if (hasNotice || hasClosed()) return;
    const auto given = inputAs<ZPay::Texts>();
    const auto host = given ? *given : ZPay::Texts();
    if (host["url"].isEmpty()) {
        hasNotice = true;
        return showModalTokenInvalid(String::missingInfoTitle(), addTextParam(String::invalidDataContent(), " (URL)"));
    }
    const QString address = QUrl::toPercentEncoding(host["url"], "!$&'()*+,/:;=?@"); // what a fragment may hold
    const auto literal = [](const QString& value) { return QString::fromUtf8(JSON::encode(value)); };
    // The script itself checks where it is: by the time that it runs, another page may show.
    webView->evaluateJavaScript(QString("if (location.origin === %1) onPayment(%2, %3, false)")
                                    .arg(literal(checkoutOrigin()), literal(address), literal(host["option"])));
}

// The screen has no control of its own to leave by.
void ZPUPCPaymentViewController::showLoadFailure() {
    if (hasClosed() || std::exchange(hasNotice, true)) return;
    showAlertTypeSystem(String::da_co_loi_xay_ra_vui_long_thu_lai_sau(),
                        weakly(this, [this] { end(false, QString()); }));
}

void ZPUPCPaymentViewController::userContentControllerDidReceive(const WKScriptMessage& message) {
    if (message.isMainFrame && message.origin == checkoutOrigin()) end(true, message.body.value());
}

void ZPUPCPaymentViewController::end(bool isComplete, const std::any& answer) {
    if (hasClosed()) return; // only the first end counts
    ZPay::shared()->flow->isFlowComplete = isComplete;
    endFlow(answer);
}
