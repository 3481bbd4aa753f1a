// A host that knows only the public headers, and a user who has only keys and a mouse.
#include "../StandInRegistrar.h"

#include <QApplication>
#include <QDeadlineTimer>
#include <QKeyEvent>
#include <QSslConfiguration>
#include <QTimer>
#include <QWidget>
#include <ZuvelaPaySDK/ZPay.h>
#include <cstdio>

namespace {

const ZPay::Texts session{{"phone", "0901234567"},
                          {"accessToken", "stand-in-token"},
                          {"clientKey", "stand-in-client-key"},
                          {"tenantId", "PARTNER"}};

ZPay::Dictionary order() {
    // The order number is wrapped because `std::any` would hold a bare literal as a `const char*`,
    // which counts as missing.
    ZPay::Dictionary order{{"amount", 50000}, {"orderId", QString("ORDER-1")}};
    for (const auto& [key, text] : session.asKeyValueRange()) order.insert(key, text);
    return order;
}

// Posts instead of sending, so it returns before the widget has seen a key; the event queue owns
// the events and deletes them.
void press(QWidget* widget, int key, const QString& text = {}) {
    for (const auto type : {QEvent::KeyPress, QEvent::KeyRelease})
        QCoreApplication::postEvent(widget, new QKeyEvent(type, key, Qt::NoModifier, text));
}

void click(QWidget& window, const QPoint& place) {
    // Finds the innermost child under the place, and does nothing where there is none. The events
    // need the place in that child's own coordinates.
    auto* widget = window.childAt(place);
    if (!widget) return;
    const auto local = widget->mapFrom(&window, place), global = window.mapToGlobal(place);
    QCoreApplication::postEvent(
        widget, new QMouseEvent(QEvent::MouseButtonPress, local, global, Qt::LeftButton, Qt::LeftButton, {}));
    QCoreApplication::postEvent(
        widget, new QMouseEvent(QEvent::MouseButtonRelease, local, global, Qt::LeftButton, Qt::NoButton, {}));
}

void typePinWhenAsked(QWidget& window) {
    auto* focused = window.focusWidget();
    // Only a widget that reports a text cursor gets the digits; until one has the focus, each turn
    // ends here.
    if (!focused || !focused->inputMethodQuery(Qt::ImCursorPosition).isValid()) return;
    // Qt's key codes for digits equal their character codes, so '1' serves as both key and text.
    for (const QChar digit : QString("123456")) press(focused, digit.unicode(), digit);
}

void pressAButtonOfThePage(QWidget& window) {
    for (auto* widget : window.findChildren<QWidget*>()) {
        // The class is asked for by name, so no web engine header is needed. Key events go to the
        // view's focus proxy: Tab moves on to the page's next control and Space presses it, so a
        // later turn can reach one further.
        if (!widget->inherits("QWebEngineView") || !widget->focusProxy()) continue;
        widget->setFocus();
        press(widget->focusProxy(), Qt::Key_Tab, "\t");
        press(widget->focusProxy(), Qt::Key_Space, " ");
    }
}

struct Trial {
    const char* name;
    std::function<void(ZPay::TextCallback)> open;
    std::function<void(QWidget&)> act; // once a second, until the host is answered
    QString expected;                  // in the answer
};

bool passes(const Trial& trial, QWidget& window) {
    // Shared with the callback, which may still come after the deadline, when this function has
    // returned.
    const auto answer = std::make_shared<std::optional<QString>>();
    QTimer user;
    QObject::connect(&user, &QTimer::timeout, [&] { trial.act(window); });
    user.start(1000);
    trial.open([answer](const QString& text) { *answer = text; });
    // Waiting blocks until an event arrives. The timer's tick each second brings one, so the 90
    // seconds run out even when nothing else happens.
    for (const QDeadlineTimer deadline(90'000); !*answer && !deadline.hasExpired();)
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    const bool passed = answer->value_or("").contains(trial.expected);
    std::printf("%s: %s\n", trial.name, passed ? "ok" : qPrintable(answer->value_or("no answer")));
    return passed;
}

// Reduces a flow's six values to a text that a trial can search: status 2 becomes "status 2",
// while invalid data hides the status.
ZPay::NotiFlowCallback status(const ZPay::TextCallback& report) {
    return [report](bool isInvalid, int status, auto...) {
        report(isInvalid ? "invalid" : QString("status %1").arg(status));
    };
}

}

int main(int argc, char** argv) {
    QApplication app(argc, argv);
    auto tls = QSslConfiguration::defaultConfiguration(); // Qt doesn't read OpenSSL's variable
    tls.addCaCertificates(qEnvironmentVariable("SSL_CERT_FILE"));
    QSslConfiguration::setDefaultConfiguration(tls);
    QWidget window;
    window.setFixedSize(375, 812);
    window.show();
    StandInRegistrar flutter;

    const Trial trials[]{
        {"An order is paid by PIN", [](auto report) { ZPay::shared().showZPPayment(order(), {}, status(report)); },
         typePinWhenAsked, "status 1"},
        {"A top-up is left by its arrow", [](auto report) { ZPay::shared().showZPTopup(order(), status(report)); },
         [](QWidget& window) {
             click(window, {28, 28});
         },
         "status 2"},
        {"The web checkout answers",
         [](auto report) {
             ZPay::shared().goZPUPCPayment({{"url", "https://shop.example/"}}, report);
         },
         pressAButtonOfThePage, R"("isFlowComplete":true)"},
        {"An order is paid through the plug-in",
         [&](auto report) {
             // The channel spells some keys differently, such as "tenantID" for "tenantId", and
             // the amount is text because one value of another type voids the whole map.
             const QVariantMap arguments{{"phone", session["phone"]},
                                         {"accessToken", session["accessToken"]},
                                         {"clientKey", session["clientKey"]},
                                         {"tenantID", session["tenantId"]},
                                         {"orderID", "ORDER-2"},
                                         {"amount", "50000"}};
             flutter.call("confirmPaymentAppInApp", arguments,
                          [report](const auto& reply) { report(std::get<QString>(reply)); });
         },
         typePinWhenAsked,
         "{\n \"isInValidData\": false,\n \"isBackFromHomePage\": false,\n \"isFlowComplete\": true,\n"
         " \"transactionStatus\": 1,\n \"isTokenExpired\": false,\n \"isEndFlowForNoti\": false\n}"},
    };
    // Runs the trials in order in the one window and stops at the first that fails, which makes
    // the exit code 1.
    return std::ranges::all_of(trials, [&](const Trial& trial) { return passes(trial, window); }) ? 0 : 1;
}
