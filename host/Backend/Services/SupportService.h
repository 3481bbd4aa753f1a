#pragma once

#include "Backend/Services/Service.h"

// Support tickets, the newest first. It starts with three pages of them, TK0001 to TK0034.
class SupportService : public Service {
public:
    explicit SupportService(Services& services);

    Json tickets = Json::array();

private:
    void create(Call& call);
    void list(Call& call);
    void detail(Call& call);
};
