/*
 * Finds the bank's page on the phone, waits several rounds until it has loaded, and clicks its
 * buttons by script. A press goes through awaitBankPage first, so a page that never came is
 * reported there and nothing is clicked.
 */
#include "Support/BankPage.h"

#include "Features/Bases/Toasts/ToastLoadingView.h"
#include "Platform/Web/WKWebView.h"
#include "Support/Phone.h"

#include <QApplication>
#include <QMouseEvent>
#include <QWebEngineView>

// The engine's first start on a busy machine takes longer than one wait.
static bool waitLong(const std::function<bool()>& condition) {
    for (int wait = 0; wait < 6; ++wait)
        if (waitUntil(condition)) return true;
    return false;
}

std::shared_ptr<WKWebView> awaitBankPage(Phone& phone) {
    auto* page = phone.find<WKWebView>();
    const auto isLoaded = [&] {
        return page->url().absoluteString().endsWith("/bank/page") && !phone.find<ToastLoadingView>();
    };
    if (page && waitLong(isLoaded)) return shared(page);
    ADD_FAILURE() << "no bank's page in: " << phone.texts().join(" | ").toStdString();
    return nullptr;
}

void touchBankPage() {
    QMouseEvent press(QEvent::MouseButtonPress, QPointF(1, 1), QPointF(1, 1), Qt::LeftButton, Qt::LeftButton, {});
    // The engine takes its input in an inner widget, the focus proxy. The press goes there, since
    // the QWebEngineView around it would not pass it on to the page.
    for (auto* widget : QApplication::allWidgets())
        if (qobject_cast<QWebEngineView*>(widget)) QCoreApplication::sendEvent(widget->focusProxy(), &press);
}

void pressOnBankPage(Phone& phone, const QString& button) {
    const auto page = awaitBankPage(phone);
    if (!page) return;
    page->evaluateJavaScript(QString("document.getElementById('%1').click()").arg(button));
    EXPECT_TRUE(waitLong([&] { return page->isHidden(); })) << "the bank has not sent the user back";
}
