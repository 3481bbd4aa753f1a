#pragma once

#include "Cores/Networking/AppError.h"
#include "Platform/Foundation/URLSession.h"

// Sends prepared requests, lets them go only to a server whose chain holds the pinned key, and tells answers from
// errors. What every screen handles alike is posted as well: "on-error-400", "ssl-pinning" and "token-expire", the last
// for the HTTP status 401 as for the result code.
class ServiceManager {
public:
    // The HTTP status ("400" without an answer), and either the body or an error.
    using Callback = std::function<void(const QString& status, const std::optional<QString>& body,
                                        const std::optional<AppError>& error)>;

    ServiceManager();

    // `onCancel` gets the task before it starts, `onComplete` runs before `callback`.
    void callAPI(const URLRequest& request, bool isCertificatePinning, const Callback& callback,
                 const std::function<void()>& onComplete = {},
                 const std::function<void(URLSessionDataTask&)>& onCancel = {});

    // Posts an event. A late failure for a token that the host has replaced since says nothing of the session.
    static void tellEveryScreen(const QString& event, const HTTPHeaders& sent);

    // Base64 of the SHA-256 digest of an RSA key of 2048 bits, in its usual outer form.
    static QString stringRSASHA256(const QByteArray& publicKey);

    // Whether the last server that was asked for its key failed the check.
    bool isPinningFail = false;

private:
    bool isPinned(ServerTrust& trust, const QString& host, bool isCertificatePinning) const;

    QList<QByteArray> certificates;
};
