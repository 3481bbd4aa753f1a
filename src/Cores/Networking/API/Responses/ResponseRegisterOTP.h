#pragma once

#include "Platform/Foundation/JSON.h"

// Nothing reads it.
struct ResponseRegisterOTP {
    QString TokenCode;
    QString PhoneNumber;
    QString TokenMask;
    QString DateTimeExpire;
    qint64 MaxAttempt = 0;

    static void fields(auto& json, auto& challenge) {
        json("TokenCode", challenge.TokenCode);
        json("PhoneNumber", challenge.PhoneNumber);
        json("TokenMask", challenge.TokenMask);
        json("DateTimeExpire", challenge.DateTimeExpire);
        json("MaxAttempt", challenge.MaxAttempt);
    }
};
