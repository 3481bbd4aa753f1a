#pragma once

#include "Platform/Foundation/JSON.h"

// The blocks that the payment requests share.

// The linked account or card that pays.
struct PayingBank {
    QString bankId;
    QString token;
    QString cardNumber;
    QString channelId;

    static void fields(auto& json, auto& bank) {
        json("bankId", bank.bankId);
        json("token", bank.token);
        json("cardNumber", bank.cardNumber);
        json("channelId", bank.channelId);
    }
};

template <class Bank> struct BankMethod {
    Bank bank;

    static void fields(auto& json, auto& method) { json("bank", method.bank); }
};

// A bank pays, or the bonus wallet.
template <class Bank> struct BankOrBonusMethod {
    bool subAccount = false;
    Bank bank;

    static void fields(auto& json, auto& method) {
        json("subAccount", method.subAccount);
        json("bank", method.bank);
    }
};

struct BankNameDetails {
    QString bankShortName;

    static void fields(auto& json, auto& details) { json("bankShortName", details.bankShortName); }
};

// The same request, confirmed with Face ID.
template <class Request> struct WithFaceId : Request {
    QString authMode = "BIOMETRIC";
    QString authValue;

    static void fields(auto& json, auto& request) {
        Request::fields(json, request);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};
