#include "Backend/Services/IdentityService.h"

static const Service::Registered<IdentityService> registered;

static QString firstStatus(User user) {
    static const QMap<User, QString> unverified{
        {User::New, "NEW"}, {User::UnderReview, "REVIEW"}, {User::Rejected, "KYC_FAIL"}};
    return unverified.value(user, "KYC_OK");
}

IdentityService::IdentityService(Services& services) : Service(services), status(firstStatus(user())) {
    on("KYC_STATUS", [this](Call& call) { call.data()["status"] = status; });
    after("PROFILE", &IdentityService::addToProfile);
}

void IdentityService::addToProfile(Call& call) {
    call.data()["kyc"] = isVerified();
    if (!isVerified()) call.data().erase("kycInfo");
}
