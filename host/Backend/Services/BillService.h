#pragma once

#include "Backend/Services/Service.h"

// Bills: providers, look-ups and the saved ones. The last digit of a new customer code chooses what is found: see Find.
class BillService : public Service {
public:
    explicit BillService(Services& services);

    enum Find { WithPackages = 2, NothingDue, Small, AboveBalance, Refused };

    // Nothing is due any more, and it is among the saved bills.
    void markPaid(const QString& orderId);

private:
    void loadSaved(Call& call);
    void list(Call& call);
    void lookUp(Call& call);

    Json known; // the saved ones and those that were looked up; null until the first call
    QStringList saved;
};
