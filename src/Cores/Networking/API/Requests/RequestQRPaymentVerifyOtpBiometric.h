#pragma once

#include "Cores/Networking/API/Requests/RequestQRPaymentVerifyOtp.h"

// The OTP confirmation of a QR payment that was confirmed with Face ID. No operation sends it yet.
struct RequestQRPaymentVerifyOtpBiometric {
    QString auditNumber;
    qint64 amount = 0;
    QString content;
    QString qrInfo;
    RequestQRPaymentVerifyOtp::Method method;
    QString authMode = "BIOMETRIC";
    QString authValue;

    static void fields(auto& json, auto& request) {
        json("auditNumber", request.auditNumber);
        json("amount", request.amount);
        json("content", request.content);
        json("qrInfo", request.qrInfo);
        json("method", request.method);
        json("authMode", request.authMode);
        json("authValue", request.authValue);
    }
};
