#pragma once

#include "Backend/Services/Service.h"

// The profile, which mostly tells what the other services know.
class ProfileService : public Service {
public:
    explicit ProfileService(Services& services);

    bool isActivated = user() != User::NotActivated;

private:
    void profile(Call& call);
    void activate(Call& call);
};
