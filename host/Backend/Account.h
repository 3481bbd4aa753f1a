#pragma once

#include "Platform/Foundation/JSON.h"
#include "Platform/Foundation/URLRequest.h"

#include <QSet>
#include <functional>

// What the back end remembers of its user from call to call: balance, PIN, payments under way, linked cards.
//
// The PIN is "123456" until it is changed, and so is every OTP. The partner bank HDB asks for an OTP, a card of the
// card switch for a visit to its bank's page.
class Account {
public:
    struct Call {
        QString operation;
        QMap<QString, QString> query;
        const Json& request;
        const HTTPHeaders& headers;
        std::function<Json(const QString& operation)> usual; // what another operation answers by its file
    };

    // Brings an operation's usual answer up to date, and remembers what the call changes.
    void update(const Call& call, Json& answer);

private:
    struct Payment {
        QString service; // as the history names it; none links a card
        QString bankID;  // none: the wallet pays
        qint64 amount = 0;
        QString date{};
    };

    QString refusal(const Call& call) const;
    void remember(const Call& call);
    void confirm(const Call& call, Json& answer);
    void settle(const QString& traceNumber, Payment payment);
    void describe(const QString& traceNumber, Json& transaction) const;
    void updateList(const Call& call, const QString& operation, Json& data) const;

    qint64 balance = 5000000;
    QString pin;                    // its proof, once it was changed
    QMap<QString, Payment> waiting; // by authorisation code, or by the number that a bank gave
    QMap<QString, Payment> settled; // by trace number
    QStringList linkedBanks;
    QSet<QString> removed; // from any list, by identifier
    QByteArray deviceKey;
    QByteArray deviceToken;
};
