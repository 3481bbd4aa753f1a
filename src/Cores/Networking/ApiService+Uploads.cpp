#include "Cores/Networking/ApiService.h"
#include "Cores/Networking/BaseResponse.h"
#include "Platform/Foundation/Date.h"
#include "Platform/Foundation/HTTPClient.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Texts/StringError.h"
#include "ZuvelaPay.h"

#include <QBuffer>

namespace {

// Empty when the picture can't be written.
QByteArray jpeg(const QImage& image) {
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QBuffer::WriteOnly);
    return image.save(&buffer, "JPEG", 100) ? bytes : QByteArray();
}

HTTPClient::Part picture(const QString& name, const QString& fileName, const QImage& image) {
    return {name, jpeg(image), "ios_id_" + fileName + '_' + string(Date::now().timeIntervalSince1970()) + ".jpeg"};
}

struct Answer {
    enum Kind { Success, Refusal, JsonNull, NoEnvelope, Nothing };

    Kind kind;
    QString text; // the body, or what went wrong without one
    ErrorResponse envelope{};
};

Answer read(const std::optional<QByteArray>& data, const std::optional<URLError>& error) {
    if (!data) return {Answer::Nothing, error ? error->description : QString()};
    const auto text = QString::fromUtf8(*data);
    const auto json = JSON::parse(*data);
    if (json && JSON::isNull(*json)) return {Answer::JsonNull, text};
    const auto envelope = json ? JSON::decode<ErrorResponse>(*json) : std::nullopt;
    if (!envelope) return {Answer::NoEnvelope, text};
    return {envelope->isError() ? Answer::Refusal : Answer::Success, text, *envelope};
}

void upload(const ApiService& service, const QList<HTTPClient::Part>& parts, const ApiService::Hook& onComplete,
            const std::function<void(const Answer&)>& completion) {
    HTTPClient::upload(URL(Config::BASE_API() + service.path()), service.headers(), parts,
                       [onComplete, completion](const auto& data, const auto& error) {
                           if (onComplete) onComplete();
                           completion(read(data, error));
                       });
}

}

void ApiService::uploadTakeId(const Callback& callback, const Hook& onStart, const Hook& onComplete) const {
    if (isOffline(callback, onStart, onComplete)) return;
    const auto idType = paramsDictionary().value("idType");
    QList<HTTPClient::Part> parts{picture("idFront", "front", images.value(0))};
    if (idType == "CCCD_CMND") parts.append(picture("idBack", "back", images.value(1)));
    parts.append({"idType", idType.toUtf8()});

    upload(*this, parts, onComplete, [callback = whileSignedIn(callback)](const Answer& answer) {
        if (answer.kind == Answer::Success) return callback(answer.text, std::nullopt);
        const auto message = StringError::code(code_no_response_data, StringError::TypeError::resCode);
        if (answer.kind == Answer::Refusal)
            return callback(std::nullopt, AppError{answer.envelope.resCode.value_or(code_no_response_data),
                                                   answer.envelope.errMessage.value_or(message), answer.text});
        const bool isRead = answer.kind != Answer::NoEnvelope;
        callback(std::nullopt, AppError{code_no_response_data, message, isRead ? answer.text : QString()});
        if (isRead) NotificationCenter::defaultCenter().post(NSNotificationName::error400);
    });
}

void ApiService::uploadTakeSelfie(const Callback& callback, const Hook& onStart, const Hook& onComplete) const {
    if (isOffline(callback, onStart, onComplete)) return;
    QList<HTTPClient::Part> parts{picture("selfie", "selfie", images.value(0))};
    if (ZPay::shared()->isUsingLivenessCheck)
        for (const auto* name : {"transactionId", "data"})
            parts.append({name, paramsDictionary().value(name).toUtf8()});

    upload(*this, parts, onComplete, [callback = whileSignedIn(callback)](const Answer& answer) {
        const auto fail = [&](const AppError& error) { callback(std::nullopt, error); };
        switch (answer.kind) {
        case Answer::Success:
            return callback(answer.text, std::nullopt);
        case Answer::Refusal:
            return fail({answer.envelope.resCode.value_or(code_unknow), answer.envelope.errMessage, answer.text});
        case Answer::JsonNull:
            return fail({code_no_response_data, std::nullopt, QString()});
        case Answer::NoEnvelope:
            return fail({code_unknow, std::nullopt, std::nullopt});
        case Answer::Nothing:
            return fail({code_network, std::nullopt, answer.text});
        }
    });
}
