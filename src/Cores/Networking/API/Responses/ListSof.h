/*
 * Asks for the sources of funds that suit a payment and describes each one that comes back.
 * `BankData` keeps the answer's values as they are and derives the rest at each call: the kind of
 * link from `channelId`, the usability from `status`, the catalogue's entry from the bank's id and
 * short name. The types after the namespace use a part of the same keys.
 */
#pragma once

#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"

// The sources of funds that the user may pay from: the wallet, a sub-wallet, linked accounts and cards.
namespace ListSof {

// All six are texts, the amount and the paging too, so the caller formats them.
struct Request {
    std::optional<QString> page;
    std::optional<QString> size;
    std::optional<QString> merchantId;
    std::optional<QString> service;
    std::optional<QString> tenant;
    std::optional<QString> amount;

    static void fields(auto& json, auto& request) {
        json("page", request.page);
        json("size", request.size);
        json("merchantId", request.merchantId);
        json("service", request.service);
        json("tenant", request.tenant);
        json("amount", request.amount);
    }
};

// No call sends it.
struct RequestWithTenant {
    QString tenant;

    static void fields(auto& json, auto& request) { json("tenant", request.tenant); }
};

struct BankData {
    QString id;
    QString cardType;
    std::optional<QString> bankId;
    std::optional<QString> channelId;
    std::optional<QString> cardNumber;
    std::optional<QString> cardName;
    std::optional<QString> bankToken;
    std::optional<QString> createdAt;
    // Separate from `status`: `activeSort` goes by this flag, `isVailable` by the text, so the two
    // can disagree.
    bool active = false;
    std::optional<QString> bankShortName;
    std::optional<QString> status;

    std::optional<ResponseSupportBankList::BankData> supportBank() const;
    QString last4Digits() const;
    // Judged by `channelId`, not by `bankId`; an entry without a channel counts as direct.
    bool isDirectBank() const;
    // 1 for a direct link and 0 otherwise, so a descending order puts direct ones first.
    int directBankSort() const { return isDirectBank(); }
    int activeSort() const { return active; }
    // Seconds since 1970; 0 when `createdAt` does not tell.
    double linkTime() const;
    // An empty optional is unequal to "ACTIVE", so a source without a status is not available.
    bool isVailable() const { return status == "ACTIVE"; }
    QString statusErrMess() const;

    static void fields(auto& json, auto& bank) {
        json("id", bank.id);
        json("cardType", bank.cardType);
        json("bankId", bank.bankId);
        json("channelId", bank.channelId);
        json("cardNumber", bank.cardNumber);
        json("cardName", bank.cardName);
        json("bankToken", bank.bankToken);
        json("createdAt", bank.createdAt);
        json("active", bank.active);
        json("bankShortName", bank.bankShortName);
        json("status", bank.status);
    }
};

}

// Older forms of the same. No call sends this one.

struct RequestListBankSofPayment {
    std::optional<QString> page;
    std::optional<QString> size;
    std::optional<QString> merchantID;
    std::optional<QString> service;

    static void fields(auto& json, auto& request) {
        json("page", request.page);
        json("size", request.size);
        json("merchantId", request.merchantID);
        json("service", request.service);
    }
};

struct ResponseListBankSofPayment {
    std::optional<QString> id;
    std::optional<QString> bankId;
    std::optional<QString> cardType;
    std::optional<QString> cardNumber;
    std::optional<QString> bankToken;
    std::optional<QString> createdAt;
    // Optional here, so a missing flag stays apart from `false`; in `ListSof::BankData` it starts
    // as `false`.
    std::optional<bool> active;

    static void fields(auto& json, auto& bank) {
        json("id", bank.id);
        json("bankId", bank.bankId);
        json("cardType", bank.cardType);
        json("cardNumber", bank.cardNumber);
        json("bankToken", bank.bankToken);
        json("createdAt", bank.createdAt);
        json("active", bank.active);
    }
};
