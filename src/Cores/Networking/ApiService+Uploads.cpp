/*
 * Sends identity pictures as form parts and turns each reply into one callback. Both uploads stop
 * early without a network, build their parts from the images and the record, and hand over to a
 * shared sender. That one sorts the reply, singles out an expired token and lets a function given
 * by each upload describe the other failures. The caller hears of a failure first; an event for
 * the screens may follow.
 */
#include "Cores/Networking/ApiService.h"
#include "Cores/Networking/BaseResponse.h"
#include "Cores/Networking/ServiceManager.h"
#include "Platform/Foundation/Date.h"
#include "Platform/Foundation/HTTPClient.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Texts/StringError.h"
#include "ZuvelaPay.h"

#include <QBuffer>

namespace {

// Empty when the picture can't be written.
QByteArray jpeg(const QImage& image) {
    // The buffer writes into this array, so it is declared first and outlives the buffer.
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QBuffer::WriteOnly);
    return image.save(&buffer, "JPEG", 100) ? bytes : QByteArray();
}

// `name` is the form field, `fileName` just the middle of the file's name: "front" gives
// "ios_id_front_", then the time and ".jpeg".
HTTPClient::Part picture(const QString& name, const QString& fileName, const QImage& image) {
    return {name, jpeg(image), "ios_id_" + fileName + '_' + string(Date::now().timeIntervalSince1970()) + ".jpeg"};
}

struct Answer {
    // JsonNull is a body holding a bare null, NoEnvelope one that is no JSON or doesn't decode as
    // the frame, and Nothing means that no body came.
    enum Kind { Success, Refusal, JsonNull, NoEnvelope, Nothing };

    Kind kind;
    QString text; // the body, or what went wrong without one
    ErrorResponse envelope{};
};

Answer read(const std::optional<QByteArray>& data, const std::optional<URLError>& error) {
    if (!data) return {Answer::Nothing, error ? error->description : QString()};
    const auto text = QString::fromUtf8(*data);
    const auto json = JSON::parse(*data);
    // Tested before decoding, so that a bare null stays distinct from a body without a frame: the
    // uploads report the two differently.
    if (json && JSON::isNull(*json)) return {Answer::JsonNull, text};
    const auto envelope = json ? JSON::decode<ErrorResponse>(*json) : std::nullopt;
    if (!envelope) return {Answer::NoEnvelope, text};
    // A frame without a `resCode` is a refusal too, since an empty optional differs from "000".
    return {envelope->isError() ? Answer::Refusal : Answer::Success, text, *envelope};
}

struct Failure {
    AppError error;
    QString event{}; // for every screen
};

Failure expired(const Answer& answer) {
    const auto message = StringError::code(code_token_expire, StringError::TypeError::resCode);
    return {{code_token_expire, message, answer.text}, NSNotificationName::tokenExpire};
}

// Each upload tells its failures in its own way, save an expired token.
void upload(const ApiService& service, const QList<HTTPClient::Part>& parts, const ApiService::Callback& callback,
            const ApiService::Hook& onComplete, const std::function<Failure(const Answer&)>& failureFor) {
    // Kept for the reply as well, where tellEveryScreen() compares the token sent with the
    // session's current one.
    const auto headers = service.headers();
    const auto received = [=](int status, const auto& data, const auto& error) {
        if (onComplete) onComplete();
        const auto answer = read(data, error);
        // Either sign is enough: a reply with status 401 fails even when its frame says "000".
        const bool hasExpired = status == 401 || answer.envelope.resCode == code_token_expire;
        if (answer.kind == Answer::Success && !hasExpired) return callback(answer.text, std::nullopt);
        const auto failure = hasExpired ? expired(answer) : failureFor(answer);
        callback(std::nullopt, failure.error);
        ServiceManager::tellEveryScreen(failure.event, headers);
    };
    HTTPClient::upload(URL(Config::BASE_API() + service.path()), headers, parts, received);
}

}

void ApiService::uploadTakeId(const Callback& callback, const Hook& onStart, const Hook& onComplete) const {
    if (isOffline(callback, onStart, onComplete)) return;
    const auto idType = paramsDictionary().value("idType");
    // For a missing picture, value() gives a null image, which can't be written as JPEG and so
    // makes a part with no bytes.
    QList<HTTPClient::Part> parts{picture("idFront", "front", images.value(0))};
    if (idType == "CCCD_CMND") parts.append(picture("idBack", "back", images.value(1)));
    parts.append({"idType", idType.toUtf8()});

    // A refusal keeps the server's code and message where it has them. The event is posted just
    // for the last case, a bare null or no body at all.
    upload(*this, parts, whileSignedIn(callback), onComplete, [](const Answer& answer) -> Failure {
        const auto message = StringError::code(code_no_response_data, StringError::TypeError::resCode);
        if (answer.kind == Answer::Refusal)
            return {{answer.envelope.resCode.value_or(code_no_response_data),
                     answer.envelope.errMessage.value_or(message), answer.text}};
        if (answer.kind == Answer::NoEnvelope) return {{code_no_response_data, message, QString()}};
        return {{code_no_response_data, message, answer.text}, NSNotificationName::error400};
    });
}

void ApiService::uploadTakeSelfie(const Callback& callback, const Hook& onStart, const Hook& onComplete) const {
    if (isOffline(callback, onStart, onComplete)) return;
    QList<HTTPClient::Part> parts{picture("selfie", "selfie", images.value(0))};
    if (ZPay::shared()->isUsingLivenessCheck)
        for (const auto* name : {"transactionId", "data"})
            parts.append({name, paramsDictionary().value(name).toUtf8()});

    // These failures name no event, so the caller alone hears of them. Without a body the code is
    // code_network, and the transport's description travels as the raw response.
    upload(*this, parts, whileSignedIn(callback), onComplete, [](const Answer& answer) -> Failure {
        if (answer.kind == Answer::Refusal)
            return {{answer.envelope.resCode.value_or(code_unknow), answer.envelope.errMessage, answer.text}};
        if (answer.kind == Answer::JsonNull) return {{code_no_response_data, std::nullopt, QString()}};
        if (answer.kind == Answer::NoEnvelope) return {{code_unknow, std::nullopt, std::nullopt}};
        return {{code_network, std::nullopt, answer.text}};
    });
}
