#pragma once

#include "Platform/Foundation/JSON.h"

// The answer to a PIN that a partner bank follows up with an OTP.
struct ResponsePasscodeThenOtpError {
    struct ResData {
        std::optional<QString> bankID;
        std::optional<QString> traceNumber;
        std::optional<QString> resCode;
        std::optional<QString> resMessage;
        std::optional<QString> auditNumber;
        std::optional<QString> transactionId;
        std::optional<QString> channelID;
        std::optional<QString> rrn;

        static void fields(auto& json, auto& data) {
            json("bankId", data.bankID);
            json("traceNumber", data.traceNumber);
            json("resCode", data.resCode);
            json("resMessage", data.resMessage);
            json("auditNumber", data.auditNumber);
            json("transactionId", data.transactionId);
            json("channelId", data.channelID);
            json("rrn", data.rrn);
        }
    };

    std::optional<QString> resCode;
    std::optional<QString> resMessage;
    std::optional<ResData> resData;
    std::optional<QString> errMessage;

    static void fields(auto& json, auto& response) {
        json("resCode", response.resCode);
        json("resMessage", response.resMessage);
        json("resData", response.resData);
        json("errMessage", response.errMessage);
    }
};
