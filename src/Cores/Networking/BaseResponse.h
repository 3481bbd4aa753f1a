#pragma once

#include "Platform/Foundation/JSON.h"

// The frame that every answer of the back end has, without its data.
struct ErrorResponse {
    std::optional<QString> resCode;
    std::optional<QString> resMessage;
    std::optional<QString> errMessage;

    bool isError() const { return resCode != "000"; }

    static void fields(auto& json, auto& response) {
        json("resCode", response.resCode);
        json("resMessage", response.resMessage);
        json("errMessage", response.errMessage);
    }
};
using RawResponse = ErrorResponse;

// The same frame with the operation's data.
template <class T> struct BaseResponse {
    std::optional<QString> resCode;
    std::optional<QString> resMessage;
    std::optional<QString> errMessage;
    std::optional<T> resData;

    static void fields(auto& json, auto& response) {
        json("resCode", response.resCode);
        json("resMessage", response.resMessage);
        json("resData", response.resData);
        json("errMessage", response.errMessage);
    }
};
using ResDataStringResponse = BaseResponse<QString>;
