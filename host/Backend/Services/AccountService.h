#pragma once

#include "Backend/Services/Service.h"

// The login password, which is "123456" until it is changed, and the user's own code for receiving money.
class AccountService : public Service {
public:
    explicit AccountService(Services& services);

    QString password = "123456";
    bool hasOwnCode = false;

private:
    void verifyPassword(Call& call);
    void addOwnCode(Call& call);

    int wrongTries = 0; // in a row
};
