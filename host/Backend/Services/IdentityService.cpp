/*
 * Moves the user's identity check from one status to the next as documents, selfie, form and visa
 * come in. Handlers change status through moveOn, which also puts it into the answer, so the app
 * and the service agree on the step. The order of the calls is not enforced: a capture sets its
 * status whatever came before. Other services ask only isVerified, and PROFILE is completed by
 * addToProfile.
 */
#include "Backend/Services/IdentityService.h"

static const Service::Registered<IdentityService> registered;

static QString firstStatus(User user) {
    static const QMap<User, QString> unverified{
        {User::New, "NEW"}, {User::UnderReview, "REVIEW"}, {User::Rejected, "KYC_FAIL"}};
    return unverified.value(user, "KYC_OK");
}

static Json identityCard() {
    return {{"idType", "CCCD"},
            {"fullName", "NGUYỄN VĂN AN"},
            {"birthDay", "01-02-1990"},
            {"gender", "MALE"},
            {"idNumber", "001090000121"},
            {"idIssueDate", "05-06-2021"},
            {"idIssuePlace", "Cục Cảnh sát QLHC về TTXH"},
            {"address", "12 Lê Lợi, Quận 1, TP. Hồ Chí Minh"},
            {"nationality", "Việt Nam"}};
}

static Json foreignPassport() {
    return {{"idType", "PP"},           {"fullName", "JANE SPECIMEN"},
            {"birthDay", "14-07-1988"}, {"gender", "FEMALE"},
            {"idNumber", "AB123453"},   {"idIssueDate", "20-03-2022"},
            {"idIssuePlace", "Ottawa"}, {"address", "8 Thảo Điền, TP. Hồ Chí Minh"},
            {"nationality", "CANADA"}};
}

IdentityService::IdentityService(Services& services) : Service(services), status(firstStatus(user())) {
    on("KYC_CAPTURE_ID", &IdentityService::takeDocument);
    on("KYC_CAPTURE_SELFIE", [this](Call& call) { moveOn(call, "TAKE_SELFIE_OK"); });
    on("KYC_STATUS", &IdentityService::tellStatus);
    on("KYC_UPDATE_PROFILE", &IdentityService::judge);
    on("KYC_CAPTURE_VISA", [this](Call& call) { moveOn(call, "REVIEW"); });
    after("PROFILE", &IdentityService::addToProfile);
}

void IdentityService::moveOn(Call& call, const QString& next) {
    status = next;
    call.data()["status"] = status;
}

void IdentityService::takeDocument(Call& call) {
    // Remembered because it decides later which sample tellStatus reads out and which idType judge
    // records.
    isPassport = call.parts["idType"].data == "PP";
    moveOn(call, "TAKE_ID_OK");
}

void IdentityService::tellStatus(Call& call) {
    static const QMap<QString, QString> reading{{"TAKE_SELFIE_OK", "WAITING_EXTRAC_DATA"},
                                                {"WAITING_EXTRAC_DATA", "UPD_KYC_PROFILE"}};
    // Each query moves one step: the first after the selfie answers WAITING_EXTRAC_DATA, the
    // second UPD_KYC_PROFILE with the data. Other statuses stay as they are.
    moveOn(call, reading.value(status, status));
    if (status == "UPD_KYC_PROFILE") call.data()["profile"] = isPassport ? foreignPassport() : identityCard();
}

void IdentityService::judge(Call& call) {
    static const QMap<QString, QString> verdicts{{"1", "KYC_OK"}, {"2", "KYC_FAIL"}, {"3", "NXT_TAKE_VISA"}};
    const auto last = text(call.request, "idNumber").right(1);
    // Returns before anything is stored, so the user can correct the number and send the form
    // again.
    if (last == "4") return call.refuse("071", "Số giấy tờ đã được dùng cho một ví khác");
    confirmed = call.request;
    confirmed["idType"] = isPassport ? "PP" : "CCCD";
    // The sample card's number ends in 1 and gives KYC_OK. The sample passport's ends in 3 and
    // gives NXT_TAKE_VISA, from where the visa's capture leads to REVIEW.
    moveOn(call, verdicts.value(last, "REVIEW"));
}

void IdentityService::addToProfile(Call& call) {
    call.data()["kyc"] = isVerified();
    if (!confirmed.is_null()) call.data()["kycInfo"] = confirmed;
    // Has to come last: it takes out the file's kycInfo as well as the confirmed one while the
    // user is not verified.
    if (!isVerified()) call.data().erase("kycInfo");
}
