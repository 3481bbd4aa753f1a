#pragma once

#include "Cores/Networking/ApiEndpoints.h"
#include "Cores/Networking/AppError.h"
#include "Platform/Foundation/JSON.h"
#include "Platform/Foundation/URLSession.h"
#include "UserSession.h"

// One call to the back end, made and sent in the session as it stands then. Should another user's have taken its place
// when the answer comes, the caller hears of neither an answer nor an error.
class ApiService : public ApiEndpoints {
public:
    // An answer brings the body or an error. With neither, nothing was sent: there is no network.
    using Callback = std::function<void(const std::optional<QString>& body, const std::optional<AppError>& error)>;
    using Hook = std::function<void()>;
    using CancelHook = std::function<void(URLSessionDataTask&)>;

    // Sends the record's members as a form; with GET they travel in the path alone.
    void request(const Callback& callback, const Hook& onStart = {}, const Hook& onComplete = {},
                 const CancelHook& onCancel = {}, bool isCertificatePinning = false) const;
    // Sends the record as JSON.
    void requestRawBody(const Callback& callback, const Hook& onStart = {}, const Hook& onComplete = {},
                        const CancelHook& onCancel = {}, bool isCertificatePinning = false) const;
    void uploadTakeId(const Callback& callback, const Hook& onStart = {}, const Hook& onComplete = {}) const;
    void uploadTakeSelfie(const Callback& callback, const Hook& onStart = {}, const Hook& onComplete = {}) const;

    // For a question of the host's, whose answer goes to the host and nowhere else, whoever is signed in by then.
    ApiService& forHost();

    QString path() const;
    QString method() const { return row->method; }
    HTTPHeaders headers() const;
    // The record's members; empty when one of them is no text.
    QMap<QString, QString> paramsDictionary() const;
    const QByteArray& paramsRaw() const { return record; }

    // Seconds without any data.
    inline static double timeoutInterval = 45;

private:
    template <class...> friend struct ApiCase;

    void send(const std::optional<QByteArray>& body, const Callback& callback, const Hook& onStart,
              const Hook& onComplete, const CancelHook& onCancel, bool isCertificatePinning) const;
    Callback whileSignedIn(const Callback& callback) const;
    static bool isOffline(const Callback& callback, const Hook& onStart, const Hook& onComplete);

    ApiService(const ApiRow& row, const std::optional<QString>& requestID);
    void take(const QString& value) { text = value; }
    void take(const QImage& image) { images.append(image); }
    template <class Record> void take(const Record& request) { record = JSON::encode(request); }
    template <class Record> void take(const std::optional<Record>& request) {
        if (request) take(*request);
    }

    const ApiRow* row;
    UserSession user;
    bool isForHost = false;
    QByteArray record;                // what is sent, as JSON
    QString text;                     // what is sent where it is no record
    std::optional<QString> requestID; // the caller's own
    QList<QImage> images;
};

template <class... Values>
ApiService ApiCase<Values...>::operator()(const Values&... values, const std::optional<QString>& requestID) const {
    ApiService service(*this, requestID);
    (service.take(values), ...);
    return service;
}
