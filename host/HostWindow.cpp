#include "HostWindow.h"

#include "SampleCodesWindow.h"

#include "ZuvelaPay.h"

#include <QBoxLayout>
#include <QLabel>
#include <QMenu>
#include <QPushButton>
#include <QScreen>
#include <QScrollArea>

const QList<HostWindow::Entry>& HostWindow::entries() {
    static auto& kit = ZPay::shared();
    static const QList<Entry> entries{
        {"Wallet home", "showZPHomeWallet",
         [](auto& host) { kit.showZPHomeWallet(host.dictionary(), host.flowEnd()); }},
        {"Wallet", "showZPWallet: the same, and tells of pushes",
         [](auto& host) { kit.showZPWallet(host.panel->session(), host.notiFlowEnd()); }},
        {"Scan a QR code", "showZPQRScanner",
         [](auto& host) { kit.showZPQRScanner(host.panel->session(), host.notiFlowEnd()); }},
        {"Pay an order", "showZPPayment", [](auto& host) { host.payOrder(std::nullopt); }},
        {"Pay an order from a bank", "getMerchantSof, showZPPayment", [](auto& host) { host.chooseSource(); }},
        {"Pay a ticket", "showXQPayment", [](auto& host) { host.payTicket(); }},
        {"Web checkout", "goZPUPCPayment", [](auto& host) { host.openCheckout(); }},
        {"Top up", "showZPTopup", [](auto& host) { kit.showZPTopup(host.dictionary(), host.notiFlowEnd()); }},
        {"Link a bank", "showZPLinkBank",
         [](auto& host) { kit.showZPLinkBank(host.dictionary(), host.notiFlowEnd()); }},
        {"Password and security", "showPasswordAndSecurity",
         [](auto& host) { host.openPage([] { kit.showPasswordAndSecurity(); }); }},
        {"Support prototype", "a screen that no flow opens",
         [](auto& host) { host.openPage([] { kit->showVC("SupportVCViewController", {}, {}); }); }},
        {"Top up through the plug-in", "zpsdk_flutter: goTopup", [](auto& host) { host.openThroughPlugin(); }},
        {"Balance", "getWalletBalance", [](auto& host) { kit.getWalletBalance(host.panel->session(), host.report()); }},
        {"Version", "showVerInformation", [](auto& host) { kit.showVerInformation(host.report()); }},
    };
    return entries;
}

static QPushButton* buttonFor(const HostWindow::Entry& entry) {
    auto* button = new QPushButton;
    button->setAccessibleName(entry.name);
    button->setFixedHeight(48);
    auto* lines = new QVBoxLayout(button);
    lines->setContentsMargins(16, 5, 16, 5);
    lines->setSpacing(0);
    for (const auto& [text, style] : {std::pair{entry.name, "name"}, {entry.calls, "calls"}}) {
        auto* line = new QLabel(text);
        line->setObjectName(style);
        lines->addWidget(line);
    }
    return button;
}

HostWindow::HostWindow(Backend& backend) : panel(new Panel(backend, this)) {
    setFixedSize(375, 812);
    setWindowTitle("Host app");
    setStyleSheet("HostWindow, QScrollArea, QScrollArea > QWidget > QWidget { background: #F3F4F7; }"
                  "QLabel#title { font-size: 24px; font-weight: 600; color: #333333; }"
                  "QLabel#name { font-size: 15px; color: #333333; }"
                  "QLabel#calls { font-size: 11px; color: #6B6475; }"
                  "QScrollArea QPushButton { background: white; border: 1px solid #DFE1E8; border-radius: 10px; }"
                  "QScrollArea QPushButton:pressed { background: #E9EBF2; }");

    new SampleCodesWindow(panel->session()["phone"], this);

    auto* page = new QWidget;
    auto* column = new QVBoxLayout(page);
    column->setContentsMargins(16, 8, 16, 8);
    column->setSpacing(6);
    auto* title = new QLabel("Host app");
    title->setObjectName("title");
    column->addWidget(title);
    for (const auto& entry : entries()) {
        auto* button = buttonFor(entry);
        connect(button, &QPushButton::clicked, this, [this, &entry] { entry.open(*this); });
        connect(button, &QPushButton::clicked, panel, &QWidget::show); // should it have been closed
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

// The kit's main buttons are at the bottom, so the phone must not be higher than the screen.
void HostWindow::fitToScreen() {
    const auto room = screen()->availableGeometry().marginsRemoved({0, 0, 0, 48}); // for the window's frame
    setFixedHeight(std::min(height(), room.height()));
    move(room.center() - rect().center());
}

void HostWindow::showEvent(QShowEvent*) { panel->show(); }
void HostWindow::moveEvent(QMoveEvent*) { panel->move(frameGeometry().topRight() + QPoint(16, 0)); }

void HostWindow::payOrder(const std::optional<BaseBankObjectValue>& source) {
    ZPay::shared().showZPPayment(dictionary({{"orderId", nextOrder()}}), source, notiFlowEnd());
}

void HostWindow::payTicket() {
    ZPay::shared().showXQPayment(dictionary({{"orderId", nextOrder()}, {"bookingId", QString("BOOK42")}}), flowEnd());
}

void HostWindow::openCheckout() {
    ZPay::shared().goZPUPCPayment({{"url", "https://shop.example/pay?order=" + nextOrder()}, {"option", "card"}},
                                  report());
}

// A page by itself takes no session: it goes on with the one that the kit was last given, here with a question.
void HostWindow::openPage(std::function<void()> open) {
    ZPay::shared().getMerchantSof(dictionary(), [open](const auto&) {
        ZPay::shared()->beginPage();
        open();
    });
}

void HostWindow::chooseSource() {
    ZPay::shared().getMerchantSof(dictionary(), [this](const ResponseMerchantSof& sources) {
        report()(QString("%1 sources of funds: %2").arg(sources.data.size()).arg(sources.errMessage.value_or("")));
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
