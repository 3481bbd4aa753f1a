/*
 * Keeps the login password and the user's own receiving code in memory and answers the calls that
 * check or change them. A changed password counts from the next check on, and GENERATE_QR sets the
 * flag by which addOwnCode shapes later profiles.
 */
#include "Backend/Services/AccountService.h"

static const Service::Registered<AccountService> registered;

AccountService::AccountService(Services& services) : Service(services) {
    on("VERIFY_CHANGE_PASSWORD", &AccountService::verifyPassword);
    on("CHANGE_PASSWORD", [this](Call& call) { password = text(call.request, "newPassword"); });
    on("GENERATE_QR", [this](Call&) { hasOwnCode = true; });
    after("PROFILE", &AccountService::addOwnCode);
}

// The fifth wrong one is answered with a lock. Nobody has to wait it out here.
void AccountService::verifyPassword(Call& call) {
    // The right password sets the count back to 0. Wrong tries 1 to 4 are refused; from the fifth
    // on, the answer is no refusal but data with "minLock".
    wrongTries = text(call.request, "authValue") == password ? 0 : wrongTries + 1;
    if (wrongTries >= 5)
        call.data() = {{"minLock", 5}};
    else if (wrongTries > 0)
        call.refuse("047", "Mật khẩu không đúng");
}

void AccountService::addOwnCode(Call& call) {
    if (hasOwnCode)
        call.data()["virtualAccount"] = {{"accNo", QString("ZP" + call.phone())}, {"bankId", "HDB"}};
    else
        call.data().erase("qrInfo");
}
