#include "HostWindow.h"

#include <QComboBox>
#include <QFormLayout>
#include <QLabel>
#include <QPushButton>
#include <QScrollArea>

const QList<HostWindow::Entry>& HostWindow::entries() {
    static const QList<Entry> entries{
        {"Wallet home", [](auto& host) { ZPay::shared().showZPHomeWallet(host.dictionary(), host.flowEnd()); }},
        {"Wallet", [](auto& host) { ZPay::shared().showZPWallet(host.session(), host.notiFlowEnd()); }},
        {"Scan a QR code", [](auto& host) { ZPay::shared().showZPQRScanner(host.session(), host.notiFlowEnd()); }},
        {"Pay an order",
         [](auto& host) {
             ZPay::shared().showZPPayment(host.dictionary({{"amount", 50000}, {"orderId", QString("ORDER-1")}}),
                                          std::nullopt, host.notiFlowEnd());
         }},
        {"Pay a ticket",
         [](auto& host) {
             ZPay::shared().showXQPayment(
                 host.dictionary(
                     {{"amount", 1250000}, {"orderId", QString("ORDER-2")}, {"bookingId", QString("BOOK42")}}),
                 host.flowEnd());
         }},
        {"Top up",
         [](auto& host) {
             ZPay::shared().showZPTopup(host.dictionary({{"amount", 100000}}), host.notiFlowEnd());
         }},
        {"Link a bank", [](auto& host) { ZPay::shared().showZPLinkBank(host.dictionary(), host.notiFlowEnd()); }},
        {"Balance",
         [](auto& host) {
             ZPay::shared().getWalletBalance(host.session(), [&host](const QString& text) { host.report(text); });
         }},
        {"Sources of funds",
         [](auto& host) {
             ZPay::shared().getMerchantSof(host.dictionary({{"amount", 50000}}),
                                           [&host](const ResponseMerchantSof& sources) {
                                               host.report(QString("%1 sources of funds").arg(sources.data.size()));
                                           });
         }},
        {"Version",
         [](auto& host) { ZPay::shared().showVerInformation([&host](const QString& text) { host.report(text); }); }},
    };
    return entries;
}

const QStringList& HostWindow::tenants() {
    static const QStringList tenants{"ZUVELAPAY", "PELTOPAY", "AELTRO_APP", "AELTRO_WEB", "ZUVELAJOY", "PARTNER"};
    return tenants;
}

HostWindow::HostWindow(const QString& clientKey, const QString& baseUrl)
    : clientKey(clientKey), baseUrl(baseUrl), tenant(new QComboBox), language(new QComboBox),
      answer(new QLabel("Nothing yet")) {
    setFixedSize(375, 812);
    setWindowTitle("Host app");
    setStyleSheet("HostWindow, QScrollArea, QScrollArea > QWidget > QWidget { background: #F3F4F7; }"
                  "QLabel#title { font-size: 24px; font-weight: 600; }"
                  "QPushButton { background: white; border: 1px solid #DFE1E8; border-radius: 10px; padding: 12px 16px;"
                  " text-align: left; font-size: 15px; }"
                  "QPushButton:pressed { background: #E9EBF2; }");
    tenant->addItems(tenants());
    language->addItems({"vi", "en"});
    answer->setWordWrap(true);

    auto* page = new QWidget;
    auto* column = new QVBoxLayout(page);
    column->setContentsMargins(16, 24, 16, 24);
    column->setSpacing(10);
    auto* title = new QLabel("Host app");
    title->setObjectName("title");
    column->addWidget(title);
    auto* form = new QFormLayout;
    form->addRow("Tenant", tenant);
    form->addRow("Language", language);
    form->addRow("Last answer", answer);
    column->addLayout(form);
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

void HostWindow::setTenant(const QString& tenantId) { tenant->setCurrentText(tenantId); }
void HostWindow::setLanguage(const QString& language) { this->language->setCurrentText(language); }

ZPay::Texts HostWindow::session() const {
    return {{"phone", "0901234567"}, {"accessToken", "stand-in-token"},   {"clientKey", clientKey},
            {"baseUrl", baseUrl},    {"tenantId", tenant->currentText()}, {"language", language->currentText()}};
}

ZPay::Dictionary HostWindow::dictionary(const ZPay::Dictionary& order) const {
    auto dictionary = order;
    const auto texts = session();
    for (auto text = texts.cbegin(); text != texts.cend(); ++text) dictionary.insert(text.key(), text.value());
    return dictionary;
}

void HostWindow::report(const QString& text) { answer->setText(text); }

ZPay::FlowCallback HostWindow::flowEnd() {
    return [this](bool invalid, int status, bool back, bool complete, bool expired) {
        report(QString("status %1%2%3%4%5")
                   .arg(status)
                   .arg(invalid ? ", invalid data" : "")
                   .arg(back ? ", back" : "")
                   .arg(complete ? ", complete" : "")
                   .arg(expired ? ", token expired" : ""));
    };
}

ZPay::NotiFlowCallback HostWindow::notiFlowEnd() {
    return [end = flowEnd()](bool invalid, int status, bool back, bool complete, bool expired, bool) {
        end(invalid, status, back, complete, expired);
    };
}
