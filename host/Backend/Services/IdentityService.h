#pragma once

#include "Backend/Services/Service.h"

// How far the check of the user's identity has come. After the selfie, reading the document takes one status query. The
// verdict follows the last character of the confirmed number: 1 verified, 2 rejected, 3 a visa is needed, 4 refused
// with a message, else under review.
class IdentityService : public Service {
public:
    explicit IdentityService(Services& services);

    bool isVerified() const { return status == "KYC_OK"; }

private:
    void moveOn(Call& call, const QString& next);
    void takeDocument(Call& call);
    void tellStatus(Call& call);
    void judge(Call& call);
    void addToProfile(Call& call);

    QString status;
    bool isPassport = false;
    Json confirmed;
};
