/*
 * Sends each request over a session of its own, checks the server's key when challenged, and sorts
 * the reply into a body or an error. The challenge handler and the reply handler share a flag,
 * which tells a request stopped by the key check from one that got no answer for another reason.
 * The sender's callback runs first; then a failure that concerns all screens is posted as an
 * event, unless the signed-in session has another token by now.
 */
#include "Cores/Networking/ServiceManager.h"

#include "Cores/Networking/BaseResponse.h"
#include "Platform/Foundation/Bundle.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Texts/StringError.h"
#include "ZuvelaPay.h"

#include <QCryptographicHash>
#include <QFile>

namespace {

// The three arguments of the callback, and the event to post after it. An empty `notification`
// posts nothing.
struct Outcome {
    QString status;
    std::optional<QString> body;
    std::optional<AppError> error;
    QString notification;
};

QString message(const QString& code) { return StringError::code(code, StringError::TypeError::resCode); }

Outcome withoutAnswer(const URLError& error, bool isPinningFail) {
    return {.status = "400",
            .body = {},
            .error =
                AppError{code_no_response_data,
                         message(code_no_response_data) + (isPinningFail ? " (SSL Pinning)" : ""), error.description},
            .notification = isPinningFail ? NSNotificationName::errorSSLPinning : NSNotificationName::error400};
}

// Goes by the result code, not the HTTP status: a reply with status 500 and `resCode` "123" posts
// nothing, while `resCode` "500" posts error400 under any status but 401.
QString eventFor(const QString& code) {
    if (code == code_token_expire) return NSNotificationName::tokenExpire;
    return code == code_no_response_data || code == "500" ? NSNotificationName::error400 : QString();
}

Outcome outcome(const QByteArray& data, int statusCode) {
    const auto status = QString::number(statusCode);
    const auto failed = [&](const AppError& error) {
        return Outcome{status, std::nullopt, error, eventFor(error.errorCode)};
    };
    // Decided before the body is parsed, so an expired token is recognised even when the body is
    // empty or unreadable.
    if (statusCode == 401) return failed({code_token_expire, message(code_token_expire), "nil"});

    const auto json = JSON::parse(data);
    const auto envelope = json ? JSON::decode<ErrorResponse>(*json) : std::nullopt;
    if (!envelope) {
        const QString raw = json && JSON::isNull(*json) ? "null" : "nil";
        return failed({code_no_response_data, message(code_no_response_data), raw});
    }
    const auto body = QString::fromUtf8(data);
    // Apart from 401, the frame decides and not the status: `resCode` "000" yields the body.
    if (!envelope->isError()) return {status, body, std::nullopt, {}};

    // A frame without a `resCode` gets "400" here, and with it the event error400.
    return failed({envelope->resCode.value_or(code_no_response_data), envelope->errMessage, body});
}

}

ServiceManager::ServiceManager() {
    const auto path = Bundle::path("Certificate.bundle/zp_amazon_root", "cer");
    QFile file(path.value_or(QString()));
    // If the file can't be read the list stays empty, and isPinned() then turns down every check
    // that asks for certificate pinning.
    if (path && file.open(QFile::ReadOnly)) certificates = {file.readAll()};
}

void ServiceManager::tellEveryScreen(const QString& event, const HTTPHeaders& sent) {
    const auto& kit = ZPay::shared();
    const auto authorization = sent.value("Authorization");
    // If the request went out with token A and the session now holds B, the event is dropped. A
    // request without the header, or a session that is no longer logged in, doesn't hold it back.
    // Reading the token relies on isLogged() to imply that there is one.
    const bool isReplaced = authorization && kit->isLogged() && *authorization != "Bearer " + *kit->BEAR_TOKEN;
    if (!event.isEmpty() && !isReplaced) NotificationCenter::defaultCenter().post(event);
}

void ServiceManager::callAPI(const URLRequest& request, bool isCertificatePinning, const Callback& callback,
                             const std::function<void()>& onComplete,
                             const std::function<void(URLSessionDataTask&)>& onCancel) {
    // The verdict belongs to this request: others are under way meanwhile.
    const auto hasFailed = std::make_shared<bool>(false);
    URLSession session;
    // The handler keeps `this`, so the manager must outlive the requests it sends.
    session.didReceiveChallenge = [this, hasFailed, isCertificatePinning](const AuthenticationChallenge& challenge) {
        *hasFailed = !isPinned(*challenge.serverTrust, challenge.host, isCertificatePinning);
        isPinningFail = *hasFailed;
        return *hasFailed ? ChallengeAnswer::cancel : ChallengeAnswer::useCredential;
    };
    const auto task = session.dataTask(request, [=](const auto& data, const auto& response, const auto& error) {
        if (onComplete) onComplete();
        // The response is read just when data came; without data, a missing error is replaced by
        // an empty one.
        const auto result =
            data ? outcome(*data, response->statusCode) : withoutAnswer(error.value_or(URLError()), *hasFailed);
        callback(result.status, result.body, result.error);
        tellEveryScreen(result.notification, request.headers);
    });
    if (onCancel) onCancel(*task);
    task->resume();
}

bool ServiceManager::isPinned(ServerTrust& trust, const QString& host, bool isCertificatePinning) const {
    if (!trust.evaluate(host) || trust.certificates().size() < 3) return false;
    // The third certificate of the chain is the one compared. A shorter chain has failed above,
    // before this index could run past its end.
    const auto& certificate = trust.certificates()[2];
    // Compares the whole certificate, so one reissued for the same key fails here, while the key's
    // digest below would stay the same.
    if (isCertificatePinning) return certificates.contains(certificate.der);
    const auto key = certificate.publicKey();
    return !key.isEmpty() && stringRSASHA256(key) == Settings::shared().publicKeyPin;
}

QString ServiceManager::stringRSASHA256(const QByteArray& publicKey) {
    static const auto prefix = QByteArray::fromHex("30820122300d06092a864886f70d01010105000382010f00");
    return QCryptographicHash::hash(prefix + publicKey, QCryptographicHash::Sha256).toBase64();
}
