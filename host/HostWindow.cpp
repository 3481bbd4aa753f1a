#include "HostWindow.h"

#include "SampleCodesWindow.h"

#include "ZuvelaPay.h"

#include <QBoxLayout>
#include <QLabel>
#include <QMenu>
#include <QPushButton>
#include <QScrollArea>

const QList<HostWindow::Entry>& HostWindow::entries() {
    static auto& kit = ZPay::shared();
    static const QList<Entry> entries{
        {"Wallet home", [](auto& host) { kit.showZPHomeWallet(host.dictionary(), host.flowEnd()); }},
        {"Wallet", [](auto& host) { kit.showZPWallet(host.panel->session(), host.notiFlowEnd()); }},
        {"Scan a QR code", [](auto& host) { kit.showZPQRScanner(host.panel->session(), host.notiFlowEnd()); }},
        {"Pay an order", [](auto& host) { host.payOrder(std::nullopt); }},
        {"Pay an order from a bank", [](auto& host) { host.chooseSource(); }},
        {"Pay a ticket",
         [](auto& host) {
             kit.showXQPayment(host.dictionary({{"orderId", QString("ORDER-%1").arg(++host.orders)},
                                                {"bookingId", QString("BOOK42")}}),
                               host.flowEnd());
         }},
        {"Web checkout",
         [](auto& host) {
             const auto address = QString("https://shop.example/pay?order=ORDER-%1").arg(++host.orders);
             kit.goZPUPCPayment({{"url", address}, {"option", "card"}}, host.report());
         }},
        {"Top up", [](auto& host) { kit.showZPTopup(host.dictionary(), host.notiFlowEnd()); }},
        {"Link a bank", [](auto& host) { kit.showZPLinkBank(host.dictionary(), host.notiFlowEnd()); }},
        {"Password and security", [](auto&) { ZPay::shared().showPasswordAndSecurity(); }},
        {"Support prototype", [](auto&) { ZPay::shared()->showVC("SupportVCViewController", {}, {}); }},
        {"Top up through the plug-in", [](auto& host) { host.openThroughPlugin(); }},
        {"Balance", [](auto& host) { kit.getWalletBalance(host.panel->session(), host.report()); }},
        {"Version", [](auto& host) { kit.showVerInformation(host.report()); }},
    };
    return entries;
}

HostWindow::HostWindow(Backend& backend) : panel(new Panel(backend, this)) {
    setFixedSize(375, 812);
    setWindowTitle("Host app");
    setStyleSheet("HostWindow, QScrollArea, QScrollArea > QWidget > QWidget { background: #F3F4F7; }"
                  "QLabel#title { font-size: 24px; font-weight: 600; }"
                  "QScrollArea QPushButton { background: white; border: 1px solid #DFE1E8; border-radius: 10px; "
                  "padding: 12px 16px;"
                  " text-align: left; font-size: 15px; }"
                  "QScrollArea QPushButton:pressed { background: #E9EBF2; }");

    new SampleCodesWindow(panel->session()["phone"], this);

    auto* page = new QWidget;
    auto* column = new QVBoxLayout(page);
    column->setContentsMargins(16, 24, 16, 24);
    column->setSpacing(8);
    auto* title = new QLabel("Host app");
    title->setObjectName("title");
    column->addWidget(title);
    for (const auto& entry : entries()) {
        auto* button = new QPushButton(entry.name);
        connect(button, &QPushButton::clicked, this, [this, &entry] { entry.open(*this); });
        column->addWidget(button);
    }
    column->addStretch();

    auto* scroll = new QScrollArea;
    scroll->setWidget(page);
    scroll->setWidgetResizable(true);
    scroll->setFrameShape(QFrame::NoFrame);
    auto* layout = new QVBoxLayout(this);
    layout->setContentsMargins(0, 0, 0, 0);
    layout->addWidget(scroll);
}

void HostWindow::showEvent(QShowEvent*) {
    panel->move(frameGeometry().topRight() + QPoint(16, 0));
    panel->show();
}

void HostWindow::payOrder(const std::optional<BaseBankObjectValue>& source) {
    ZPay::shared().showZPPayment(dictionary({{"orderId", QString("ORDER-%1").arg(++orders)}}), source, notiFlowEnd());
}

void HostWindow::chooseSource() {
    ZPay::shared().getMerchantSof(dictionary(), [this](const ResponseMerchantSof& sources) {
        report()(sources.errMessage.value_or(QString("%1 sources of funds").arg(sources.data.size())));
        auto* menu = new QMenu(this);
        menu->setAttribute(Qt::WA_DeleteOnClose);
        for (const auto& source : sources.data)
            menu->addAction(source.bankShortName + ' ' + source.cardNumber4lastDigit + ' ' + source.statusErrMess,
                            [this, source] { payOrder(source); });
        menu->popup(QCursor::pos());
    });
}

void HostWindow::openThroughPlugin() {
    const auto session = panel->session();
    const QVariantMap arguments{{"phone", session["phone"]},         {"accessToken", session["accessToken"]},
                                {"clientKey", session["clientKey"]}, {"tenantID", session["tenantId"]},
                                {"language", session["language"]},   {"amountTopup", QString::number(panel->amount())}};
    flutter.call("goTopup", arguments, [report = report()](const auto& reply) { report(std::get<QString>(reply)); });
}

ZPay::Dictionary HostWindow::dictionary(ZPay::Dictionary order) const {
    const auto session = panel->session();
    for (const auto& [key, text] : session.asKeyValueRange()) order.insert(key, text);
    order.insert("amount", panel->amount());
    return order;
}

ZPay::TextCallback HostWindow::report() const {
    return [panel = panel](const QString& text) { panel->showAnswer(text); };
}

ZPay::FlowCallback HostWindow::flowEnd() const {
    return [end = notiFlowEnd()](auto... flags) { end(flags..., false); };
}

ZPay::NotiFlowCallback HostWindow::notiFlowEnd() const {
    return [report = report()](bool invalid, int status, bool back, bool complete, bool expired, bool pushed) {
        static const QStringList meanings{"failed", "in progress", "success", "nothing done"};
        QStringList words{QString("status %1 (%2)").arg(status).arg(meanings.value(status + 1))};
        if (invalid) words += "invalid data";
        if (back) words += "back from the home";
        if (complete) words += "flow complete";
        if (expired) words += "token expired";
        if (pushed) words += "ended for a pushed message";
        report(words.join(", "));
    };
}
