#pragma once

#include "Platform/Foundation/JSON.h"

#include <QtNumeric>

struct ResponseTransactionFee {
    qint64 fee = 0;
    qint64 vat = 0;

    // What the user pays, or nothing when the sum doesn't fit.
    std::optional<qint64> total() const {
        qint64 sum = 0;
        return qAddOverflow(fee, vat, &sum) ? std::nullopt : std::optional(sum);
    }

    static void fields(auto& json, auto& answer) {
        json("fee", answer.fee);
        json("vat", answer.vat);
    }
};
