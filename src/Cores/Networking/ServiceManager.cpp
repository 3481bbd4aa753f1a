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

Outcome outcome(const QByteArray& data, int statusCode) {
    const auto status = QString::number(statusCode);
    const auto failed = [&](const AppError& error, const QString& notification) {
        return Outcome{status, std::nullopt, error, notification};
    };
    if (statusCode == 401)
        return failed({code_token_expire, message(code_token_expire), "nil"}, NSNotificationName::tokenExpire);

    const auto json = JSON::parse(data);
    const auto envelope = json ? JSON::decode<ErrorResponse>(*json) : std::nullopt;
    if (!envelope) {
        const QString raw = json && JSON::isNull(*json) ? "null" : "nil";
        return failed({code_no_response_data, message(code_no_response_data), raw}, NSNotificationName::error400);
    }
    const auto body = QString::fromUtf8(data);
    if (!envelope->isError()) return {status, body, std::nullopt, {}};

    const auto code = envelope->resCode.value_or(code_no_response_data);
    const bool isKnownToAll = code == "400" || code == "500";
    return failed({code, envelope->errMessage, body}, isKnownToAll ? NSNotificationName::error400 : QString());
}

}

ServiceManager::ServiceManager() {
    const auto path = Bundle::path("Certificate.bundle/zp_amazon_root", "cer");
    QFile file(path.value_or(QString()));
    if (path && file.open(QFile::ReadOnly)) certificates = {file.readAll()};
}

// A late failure for a token that the host has replaced since says nothing of the session.
static bool isReplaced(const std::optional<QString>& authorization) {
    const auto& kit = ZPay::shared();
    return authorization && kit->isLogged() && *authorization != "Bearer " + *kit->BEAR_TOKEN;
}

void ServiceManager::callAPI(const URLRequest& request, bool isCertificatePinning, const Callback& callback,
                             const std::function<void()>& onComplete,
                             const std::function<void(URLSessionDataTask&)>& onCancel) {
    // The verdict belongs to this request: others are under way meanwhile.
    const auto hasFailed = std::make_shared<bool>(false);
    URLSession session;
    session.didReceiveChallenge = [this, hasFailed, isCertificatePinning](const AuthenticationChallenge& challenge) {
        *hasFailed = !isPinned(*challenge.serverTrust, challenge.host, isCertificatePinning);
        isPinningFail = *hasFailed;
        return *hasFailed ? ChallengeAnswer::cancel : ChallengeAnswer::useCredential;
    };
    const auto authorization = request.headers.value("Authorization");
    const auto task = session.dataTask(request, [=](const auto& data, const auto& response, const auto& error) {
        if (onComplete) onComplete();
        const auto result =
            data ? outcome(*data, response->statusCode) : withoutAnswer(error.value_or(URLError()), *hasFailed);
        callback(result.status, result.body, result.error);
        if (!result.notification.isEmpty() && !isReplaced(authorization))
            NotificationCenter::defaultCenter().post(result.notification);
    });
    if (onCancel) onCancel(*task);
    task->resume();
}

bool ServiceManager::isPinned(ServerTrust& trust, const QString& host, bool isCertificatePinning) const {
    if (!trust.evaluate(host) || trust.certificates().size() < 3) return false;
    const auto& certificate = trust.certificates()[2];
    if (isCertificatePinning) return certificates.contains(certificate.der);
    const auto key = certificate.publicKey();
    return !key.isEmpty() && stringRSASHA256(key) == Settings::shared().publicKeyPin;
}

QString ServiceManager::stringRSASHA256(const QByteArray& publicKey) {
    static const auto prefix = QByteArray::fromHex("30820122300d06092a864886f70d01010105000382010f00");
    return QCryptographicHash::hash(prefix + publicKey, QCryptographicHash::Sha256).toBase64();
}
