#pragma once

#include "Platform/Foundation/JSON.h"

// The answers of the first, version 1 ticket interface.
struct ResponseCreateTicket {
    QString supportTypeCode;
    QString message;

    static void fields(auto& json, auto& response) {
        json("supportTypeCode", response.supportTypeCode);
        json("message", response.message);
    }
};

// Nothing reads it.
struct ResponseGetTicketList {
    QString page;
    QString pageSize;

    static void fields(auto& json, auto& response) {
        json("page", response.page);
        json("pageSize", response.pageSize);
    }
};

// Nothing reads it.
struct ResponseGetTicketDetail {
    QString id;

    static void fields(auto& json, auto& response) { json("id", response.id); }
};
