#pragma once

#include "Platform/Foundation/JSON.h"

struct RequestListLinkBankCard {
    QString page;
    QString size;

    static void fields(auto& json, auto& request) {
        json("page", request.page);
        json("size", request.size);
    }
};

struct RequestLinkBankCardByIDDetails {
    QString cardId;

    static void fields(auto& json, auto& request) { json("cardId", request.cardId); }
};

struct RequestUnlinkBank {
    QString cardId;
    QString bankId;

    static void fields(auto& json, auto& request) {
        json("cardId", request.cardId);
        json("bankId", request.bankId);
    }
};
