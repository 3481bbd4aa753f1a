#pragma once

#include "Backend/Services/Service.h"

// Support tickets.
class SupportService : public Service {
public:
    explicit SupportService(Services& services);

private:
    void detail(Call& call);
};
