#pragma once

#include "Backend/Services/Service.h"

// Bills: providers, look-ups and the saved ones.
class BillService : public Service {
public:
    explicit BillService(Services& services);

private:
    QStringList removed;
};
