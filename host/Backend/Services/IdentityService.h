#pragma once

#include "Backend/Services/Service.h"

// How far the check of the user's identity has come.
class IdentityService : public Service {
public:
    explicit IdentityService(Services& services);

    bool isVerified() const { return status == "KYC_OK"; }

private:
    void addToProfile(Call& call);

    QString status;
};
