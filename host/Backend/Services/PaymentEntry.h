#pragma once

#include <QList>
#include <QString>
#include <functional>

// What the back end knows of one payment.
struct PaymentEntry {
    struct Row {
        QString name;
        QString value;
        QString type = "DATA"; // or "NOTE"
    };
    // What the paying bank wants once the user has proved himself.
    enum class BankStep { None, Otp, Page };

    QString serviceCode = "PAYMENT";
    QString title = "Thanh toán";
    qint64 amount = 0;       // its last two digits choose the end
    qint64 fee = 0;          // shown in the detail
    qint64 walletChange = 0; // what a success adds to the balance; negative when the wallet pays
    QString bankID{};        // none: no bank takes part
    QString source = "Ví Zuvela Pay";
    BankStep bankStep = BankStep::None;
    QList<Row> rows{};
    std::function<void()> onSuccess{}; // runs once, maybe during a later call

    // From the time that it is accepted.
    QString traceNumber{};
    QString date{};
    QString status = "PENDING";
    QString errMessage{};
    bool isAtBank = false; // its bank's page has not been answered yet
    int lookUps = 0;
};
