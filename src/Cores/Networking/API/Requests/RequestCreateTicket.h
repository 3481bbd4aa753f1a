#pragma once

#include "Platform/Foundation/JSON.h"

// The first, version 1 ticket interface. The kit's support screens use RequestSupport instead.
struct RequestCreateTicket {
    QString supportTypeCode;
    QString message;

    static void fields(auto& json, auto& request) {
        json("supportTypeCode", request.supportTypeCode);
        json("message", request.message);
    }
};

struct RequestGetTicketList {
    QString page;
    QString pageSize;

    static void fields(auto& json, auto& request) {
        json("page", request.page);
        json("pageSize", request.pageSize);
    }
};

struct RequestGetTicketDetail {
    QString id;

    static void fields(auto& json, auto& request) { json("id", request.id); }
};
