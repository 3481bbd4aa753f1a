/*
 * Sends each step of an identity check and turns the answer into a KycSubmitState by way of a
 * table. A Step maps known statuses to states and names one failure for the rest; reporting and
 * reportingProfile join a Step and a callback into the handler of a request, the latter also
 * extracting the document's data. parseLivenessData must run before doTakeSelfie, since it fills
 * the livenessData that the selfie request carries.
 */
#include "Features/Identity/KycViewModel.h"

#include "Cores/Networking/API/Requests/RequestCaptureID.h"
#include "Cores/Networking/API/Requests/RequestUpdateProfile.h"
#include "Cores/Networking/API/Responses/ResponseCaptureID.h"
#include "Cores/Networking/API/Responses/ResponseUpdateProfile.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/Identity/KycStatusEnum.h"
#include "Platform/Foundation/JSONAny.h"
#include "Platform/Foundation/PrivateFile.h"
#include "Supports/Extensions/String+Number.h"

namespace {

using enum KycStatusEnum;
using enum KycSubmitState::Kind;
using StateCallback = KycViewModel::StateCallback;

// What the answers to one step mean.
struct Step {
    QMap<KycStatusEnum, KycSubmitState::Kind> states;
    KycSubmitState::Kind failure; // for any other status, and for an error
    QStringList noVerdict = {};   // the errors that say nothing about the user
    QString usualIdType = {};     // when the answer names none

    // An unreadable status and a known one missing from the table both end in `failure`. With
    // documentStep, TAKE_ID_OK gives UploadAnhChupCMNDThanhCong, while REVIEW gives
    // LoiAnhChupCMND.
    KycSubmitState::Kind stateFor(const QString& status) const {
        const auto known = fromRawValue<KycStatusEnum>(status);
        return known ? states.value(*known, failure) : failure;
    }
    // With verdictStep, the code "500" gives DinhDanhKhongThanhCongDoMang and a code outside the
    // list gives DinhDanhKhongThanhCong. A missing error counts as no verdict too.
    KycSubmitState::Kind stateFor(const std::optional<AppError>& error) const {
        return !error || noVerdict.contains(error->errorCode) ? DinhDanhKhongThanhCongDoMang : failure;
    }
};

const Step documentStep{.states = {{TAKE_ID_OK, UploadAnhChupCMNDThanhCong}}, .failure = LoiAnhChupCMND};

const Step selfieStep{.states = {{TAKE_SELFIE_OK, UploadAnhSelfieThanhCong},
                                 {WAITING_EXTRAC_DATA, UploadAnhSelfieThanhCong},
                                 {UPD_KYC_PROFILE, GetProfileThanhCong}},
                      .failure = LoiAnhChupCMND,
                      .usualIdType = "PP"};

const Step statusStep{.states = {{TAKE_SELFIE_OK, UploadAnhSelfieThanhCong},
                                 {WAITING_EXTRAC_DATA, UploadAnhSelfieThanhCong},
                                 {UPD_KYC_PROFILE, GetProfileThanhCong},
                                 {REVIEW, DangXacThuc},
                                 {KYC_OK, DinhDanhThanhCong},
                                 {NXT_TAKE_VISA, NeedVisaCapture}},
                      .failure = DinhDanhKhongThanhCong,
                      .usualIdType = "CMND"};

// Serves both the confirmed form and the visa photos, so the two are judged alike.
const Step verdictStep{.states = {{REVIEW, DangXacThuc}, {KYC_OK, DinhDanhThanhCong}, {NXT_TAKE_VISA, NeedVisaCapture}},
                       .failure = DinhDanhKhongThanhCong,
                       .noVerdict = {code_no_response_data, code_token_expire, "500"}};

// Normalizing composes letters sent with separate accents, so that they equal the literals below,
// and lowering the case lets "NAM" match. Other words pass through unchanged.
QString genderOf(const QString& received) {
    const auto word = received.normalized(QString::NormalizationForm_C).toLower();
    if (word == "male" || word == "nam") return KycInformationData::male;
    if (word == "female" || word == "nữ") return KycInformationData::female;
    return received;
}

KycInformationData dataOf(const ResponseCaptureSelfie::ResponseKycProfile& profile, const QString& usualIdType) {
    // The usual type fills in only for an answer that names none: a missing type reads as a
    // passport after the selfie and as a card after a status request. A type such as "CCCD_CMND"
    // becomes "CMND"; one with neither word becomes "PP".
    const auto idType = profile.idType.value_or(usualIdType).toLower();
    return {.name = getString(profile.fullName),
            .birthday = getString(profile.birthDay),
            .cmnd = getString(profile.idNumber),
            .makeDate = getString(profile.idIssueDate),
            .address = getString(profile.address),
            .gender = genderOf(getString(profile.gender)),
            .makePlace = getString(profile.idIssuePlace),
            .nationality = getString(profile.nationality),
            .typeOfID = idType.contains("cmnd") || idType.contains("cccd") ? "CMND" : "PP"};
}

template <class Answer>
void report(const Step& step, const std::optional<Answer>& answer, const std::optional<AppError>& error,
            const StateCallback& callback) {
    // A present answer decides the state by its status, and the error is consulted only without
    // one. The error is passed on in both cases.
    callback({answer ? step.stateFor(answer->status) : step.stateFor(error)}, error);
}

// The step is captured by reference and must outlive the request, which the constants above do.
// The callback is copied.
template <class Answer> auto reporting(const Step& step, StateCallback callback) {
    return dataFor<Answer>(
        [&step, callback](const auto& answer, const auto& error) { report(step, answer, error, callback); });
}

auto reportingProfile(const Step& step, StateCallback callback) {
    return dataFor<ResponseCaptureSelfie>([&step, callback](const auto& answer, const auto& error) {
        // The status is judged before the profile is touched, so a profile that comes with another
        // status is ignored.
        if (!answer || step.stateFor(answer->status) != GetProfileThanhCong)
            return report(step, answer, error, callback);
        if (answer->profile) callback({GetProfileThanhCong, dataOf(*answer->profile, step.usualIdType)}, {});
    });
}

QImage uprightPixels(const UIImage& photo) { return photo.upright().pixels(); }

}

void KycViewModel::doTakeId(const UIImage& idFront, const std::optional<UIImage>& idBack, StateCallback callback,
                            Hook onComplete) {
    // The presence of a back picture alone decides the type. For a passport a null QImage takes
    // the place of the back.
    const RequestCaptureID request{idBack ? "CCCD_CMND" : "PP"};
    ApiService::KYC_CAPTURE_ID(uprightPixels(idFront), idBack ? uprightPixels(*idBack) : QImage(), request)
        .uploadTakeId(after(onComplete, reporting<ResponseCaptureID>(documentStep, callback)));
}

void KycViewModel::doTakeSelfie(const UIImage& selfie, StateCallback callback, Hook onComplete) {
    const RequestCaptureSelfie request{getString(liveness.transactionId), livenessData};
    // Works on the raw body, to tell an unreadable answer from a failed request: the former gives
    // LoiAnhChupCMND with no error. Everything else goes on to reportingProfile, which takes the
    // same raw body.
    const auto take = [callback](const std::optional<QString>& body, const std::optional<AppError>& error) {
        // Accepted in words that can't be read is no error: the status may tell more.
        if (body && !responseWith<ResponseCaptureSelfie>(*body)) return callback({selfieStep.failure}, std::nullopt);
        reportingProfile(selfieStep, callback)(body, error);
    };
    ApiService::KYC_CAPTURE_SELFIE(uprightPixels(selfie), std::optional(request))
        .uploadTakeSelfie(after(onComplete, take));
}

void KycViewModel::getKycStatus(StateCallback callback, Hook onComplete) {
    ApiService::KYC_STATUS().request(after(onComplete, reportingProfile(statusStep, callback)));
}

void KycViewModel::doUpdateProfile(const KycInformationData& data, StateCallback callback, Hook onComplete) {
    const RequestUpdateProfile request{.fullName = data.name,
                                       .birthDay = data.birthday,
                                       .idNumber = data.cmnd,
                                       .idIssuePlace = data.makePlace,
                                       .idIssueDate = data.makeDate,
                                       .address = data.address,
                                       .gender = data.gender == KycInformationData::male ? "MALE" : "FEMALE",
                                       .nationality = data.nationality};
    const auto take = retained(this, [this, callback](const auto& answer, const auto& error) {
        // Set before the callback runs, so that the callback can already read it. A failed request
        // leaves the earlier value.
        if (answer) passportUrl = answer->idFront;
        report(verdictStep, answer, error, callback);
    });
    ApiService::KYC_UPDATE_PROFILE(request).requestRawBody(after(onComplete, dataFor<ResponseUpdateProfile>(take)));
}

void KycViewModel::doUploadVisa(const QMap<QString, QString>& visas, StateCallback callback, Hook onComplete) {
    ApiService::KYC_CAPTURE_VISA(visas).request(
        after(onComplete, reporting<ResponseUpdateProfile>(verdictStep, callback)));
}

std::optional<UIImage> KycViewModel::parseLivenessData() {
    // Without a transaction there is nothing to send: livenessData keeps its value and no picture
    // is returned.
    if (!liveness.transactionId) return std::nullopt;
    QMap<QString, std::any> details;
    // A null text is stored as JSONNull, so that its key stays in the JSON.
    for (const auto& [key, text] : liveness.details.asKeyValueRange())
        details.insert(key, text ? std::any(*text) : std::any(JSONNull()));
    // Written before the picture is looked for, so the details are kept even when the file can't
    // be read.
    livenessData = parseToJsonString(details);

    // A missing key and a null text both give an empty path, and then no file is read.
    const auto path = liveness.details.value("selfieImage");
    const auto file = path ? PrivateFile::read(*path) : std::nullopt;
    return file ? UIImage::fromData(*file) : std::nullopt;
}
