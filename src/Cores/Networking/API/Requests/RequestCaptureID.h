#pragma once

#include "Platform/Foundation/JSON.h"

// The texts that go with the photos of an identity check, as parts of a form.

struct RequestCaptureID {
    // "CCCD_CMND" for an identity card, "PP" for a passport.
    QString idType;

    static void fields(auto& json, auto& request) { json("idType", request.idType); }
};

struct RequestCaptureSelfie {
    QString transactionId;
    // The details of the liveness check as one JSON text.
    QString data;

    static void fields(auto& json, auto& request) {
        json("transactionId", request.transactionId);
        json("data", request.data);
    }
};
