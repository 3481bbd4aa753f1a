#pragma once

#include "Platform/Foundation/JSON.h"

// The values of one liveness check, each under its own name in the details that the check hands back. The kit has no
// such check yet, and nothing reads these two.
struct LivenessValues {
    std::optional<QString> selfieSignature;
    // The path of the picture.
    std::optional<QString> selfieImage;
    std::optional<QString> selfieErrorMessage;
    std::optional<QString> selfieStatusCode;
    std::optional<QString> selfieErrorCode;
    std::optional<QString> selfieRequestId;
    std::optional<QString> selfieStatus;
    std::optional<QString> selfieAction;
    std::optional<QString> selfieLiveFace;
};

struct ResponseLiveness {
    struct DataClass {
        std::optional<QString> result;
        std::optional<QString> transactionID;
        std::optional<QString> requestID;

        static void fields(auto& json, auto& data) {
            json("result", data.result);
            json("transactionId", data.transactionID);
            json("requestId", data.requestID);
        }
    };

    struct Message {
        std::optional<QString> message;
        std::optional<QString> code;

        static void fields(auto& json, auto& message) {
            json("message", message.message);
            json("code", message.code);
        }
    };

    struct APIResult {
        std::optional<DataClass> data;
        std::optional<QList<Message>> messages;

        static void fields(auto& json, auto& result) {
            json("data", result.data);
            json("messages", result.messages);
        }
    };

    std::optional<QString> imageOriginalURI;
    std::optional<APIResult> apiResult;

    static void fields(auto& json, auto& answer) {
        json("imageOriginalUri", answer.imageOriginalURI);
        json("apiResult", answer.apiResult);
    }
};
