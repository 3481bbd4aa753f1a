#pragma once

#include <QString>

// A bank or card that a host hands to a payment, as the one to pay from.
struct BaseBankObjectValue {
    QString bankId;
    QString bankShortName;
    QString channelId;
    QString cardNumber;
    QString cardNumber4lastDigit;
    QString bankToken;
    bool active = false;
    QString icon;
    // Why it cannot pay; empty when it can.
    QString statusErrMess;
};
