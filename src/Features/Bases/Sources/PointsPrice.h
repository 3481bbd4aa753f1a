#pragma once

#include "Cores/Networking/API/Requests/Orvane.h"
#include "Cores/Networking/AppError.h"
#include "Platform/Foundation/NSObject.h"

// What an amount costs in the airline's points. Who asks for it shares it with the picker, whose row waits for it.
class PointsPrice : public NSObject {
public:
    using Quote = Orvane::ResponseOrvaneExchange;

    void load(qint64 amount);
    bool hasFailed() const { return !isAwaited && !quote; }

    bool isAwaited = true; // the answer: without a network it brings neither of these
    std::optional<Quote> quote;
    std::optional<AppError> error;
    std::function<void()> onAnswer; // for who waits
};
