#pragma once

#include "Backend/Services/PaymentEntry.h"
#include "Backend/Services/Service.h"

// The linked cards and bank accounts: those of the list's file that this user has, and those linked since.
class CardService : public Service {
public:
    explicit CardService(Services& services);

    // As the list of linked cards has them.
    Json cards(const Call& call) const;
    // A bank of the catalogue, or null.
    static Json bank(const Call& call, const QString& bankID);
    // "HDBank *1234"
    QString nameOfSource(const Call& call, const QString& bankID) const;

private:
    void list(Call& call);
    void listSources(Call& call);
    void detail(Call& call);
    void startAccountLink(Call& call);
    void finishAccountLink(Call& call);
    void describeCardLink(Call& call, PaymentEntry& payment);

    Json linked = Json::array();
    QMap<QString, Json> unconfirmed; // accounts that wait for their OTP, by identifier
    QStringList unlinked;
};
