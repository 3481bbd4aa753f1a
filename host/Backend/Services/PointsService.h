#pragma once

#include "Backend/Services/PaymentEntry.h"
#include "Backend/Services/Service.h"

// The user's points, which merchants take in place of money.
class PointsService : public Service {
public:
    explicit PointsService(Services& services);

    static constexpr qint64 dongPerPoint = 200;
    qint64 points = 2'000;

private:
    void quote(Call& call);
    void describePayment(Call& call, PaymentEntry& payment);
};
