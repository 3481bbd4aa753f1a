#pragma once

#include <QList>
#include <QString>

// A QR code that the stand-in back end knows.
struct SampleCode {
    enum Kind { Shop, Dynamic, Bill, Gateway, Expired, Friend, Own, BankAccount };

    Kind kind;
    QString name;
    QString text;
    QString parsed; // how its answer differs from the shop's: members put in or, where they are null, taken out
};

// For the user with this phone number, in the order of their kinds.
QList<SampleCode> sampleCodes(const QString& phone);
