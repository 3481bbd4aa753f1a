#pragma once

#include "Platform/Foundation/JSON.h"

struct ResponsePasscodeError {
    struct ResData {
        qint64 canRetry = 0;

        static void fields(auto& json, auto& data) { json("canRetry", data.canRetry); }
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
