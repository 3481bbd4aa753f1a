/*
 * Turns one back-end operation and its arguments into a request and guards the way its answer
 * travels back. An ordinary call chooses a body and passes through send(), which checks the
 * network and the address, adds the headers and hands the request to the service manager. The
 * uploads use the same network check and the same guard on the callback. When nothing is sent, the
 * caller still gets its callback, with neither body nor error, and then the completion hook.
 */
#include "Cores/Networking/ApiService.h"

#include "Cores/Networking/ServiceManager.h"
#include "Platform/Devices/Reachability.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Text.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Services/NotificationNames.h"
#include "ZuvelaPay.h"

#include <QRegularExpression>

namespace {

// An identifier at the end of a path may come from a pushed message. One of dots alone would name another operation.
bool endsInDots(const QString& path) { return path.endsWith("/.") || path.endsWith("/.."); }

std::optional<QString> member(const Json* record, const QString& key) {
    const auto* value = record ? JSON::member(*record, key.toUtf8()) : nullptr;
    // A JSON null counts as missing, which lets path() leave out a named field.
    if (!value || JSON::isNull(*value)) return std::nullopt;
    QString text;
    // A value that doesn't read as text is put in as its JSON text instead of being dropped.
    return JSON::read(*value, text) ? text : QString::fromUtf8(JSON::text(*value));
}

}

// `user` is a copy, so later changes to the shared session don't reach this call, and
// whileSignedIn() can compare the two. `row` is just a pointer: the row must outlive the service.
ApiService::ApiService(const ApiRow& row, const std::optional<QString>& requestID)
    : row(&row), user(*ZPay::shared().operator->()), requestID(requestID) {}

// Call this before sending, because whileSignedIn() reads the flag at the moment it wraps the
// callback.
ApiService& ApiService::forHost() {
    isForHost = true;
    return *this;
}

ApiService::Callback ApiService::whileSignedIn(const Callback& callback) const {
    if (isForHost) return callback;
    // Captures copies of the callback and the user, not the service, which may be gone when the
    // answer comes.
    return [callback, user = user](const auto& body, const auto& error) {
        ZPay::shared()->isSameUser(user) ? callback(body, error) : callback(std::nullopt, std::nullopt);
    };
}

QString ApiService::path() const {
    // A placeholder holds an optional "&", a name, an optional "=" and an optional "&". With page
    // 2 and no size, "list?{page=&}{size=&}" first becomes "list?page=2&" and then, the last "&"
    // dropped, "list?page=2". An empty name, as in "{}", stands for the call's plain text.
    static const QRegularExpression field(R"(\{(&?)(\w*)(=?)(&?)\})");
    const QString pattern = row->isOther && row->isOther() ? row->otherPath : row->path;
    const auto values = JSON::parse(record);
    QString path;
    qsizetype end = 0;
    for (const auto& match : field.globalMatch(pattern)) {
        path += pattern.mid(end, match.capturedStart() - end);
        // Moved on before a field can be skipped, or the placeholder itself would land in the
        // path.
        end = match.capturedEnd();
        const auto name = match.captured(2);
        const auto value = name.isEmpty() ? text : member(values.get(), name);
        const bool isNamed = !match.captured(3).isEmpty();
        // Just a field with "=" vanishes when it has no value; one without it leaves an empty text
        // in its place.
        if (!value && isNamed) continue;
        if (isNamed) path += match.captured(1) + name + '=';
        path += Text::percentEncoded(value.value_or(QString())) + match.captured(4);
    }
    path += pattern.mid(end);
    return path.endsWith('&') ? path.chopped(1) : path;
}

QMap<QString, QString> ApiService::paramsDictionary() const {
    return JSON::decode<QMap<QString, QString>>(record).value_or(QMap<QString, QString>());
}

void ApiService::request(const Callback& callback, const Hook& onStart, const Hook& onComplete,
                         const CancelHook& onCancel, bool isCertificatePinning) const {
    std::optional<QByteArray> body;
    // This operation sends its record as JSON even through request(). A record that doesn't parse
    // gives an empty body, not an absent one.
    if (row == &KYC_CAPTURE_VISA) {
        const auto visa = JSON::parse(record);
        body = visa ? JSON::text(*visa, true) : QByteArray();
    } else if (method() != "GET") {
        QStringList form;
        // The map is sorted by key, so a record with b = 2 and a = 1 is sent as "a=1&b=2".
        const auto params = paramsDictionary();
        for (auto param = params.begin(); param != params.end(); ++param)
            form.append(Text::percentEncoded(param.key()) + '=' + Text::percentEncoded(param.value()));
        body = form.join('&').toUtf8();
    }
    send(body, callback, onStart, onComplete, onCancel, isCertificatePinning);
}

void ApiService::requestRawBody(const Callback& callback, const Hook& onStart, const Hook& onComplete,
                                const CancelHook& onCancel, bool isCertificatePinning) const {
    send(paramsRaw(), callback, onStart, onComplete, onCancel, isCertificatePinning);
}

void ApiService::send(const std::optional<QByteArray>& body, const Callback& callback, const Hook& onStart,
                      const Hook& onComplete, const CancelHook& onCancel, bool isCertificatePinning) const {
    // Besides testing the network, this runs `onStart`, so it has to come first and just once per
    // call.
    if (isOffline(callback, onStart, onComplete)) return;
    const auto path = this->path();
    URLRequest request{.url = URL(Config::BASE_API() + path), .method = method()};
    // `onStart` has already run here, so `onComplete` must follow even though nothing is sent.
    if (!request.url || endsInDots(path)) {
        callback(std::nullopt, std::nullopt);
        if (onComplete) onComplete();
        return;
    }
    request.headers = headers();
    request.body = body;
    request.timeoutInterval = timeoutInterval;
    GlobalServices::serviceManager().callAPI(
        request, isCertificatePinning,
        [answer = whileSignedIn(callback)](const auto&, const auto& body, const auto& error) { answer(body, error); },
        onComplete, onCancel);
}

bool ApiService::isOffline(const Callback& callback, const Hook& onStart, const Hook& onComplete) {
    if (onStart) onStart();
    if (Reachability::isConnectedToNetwork()) return false;
    callback(std::nullopt, std::nullopt);
    if (onComplete) onComplete();
    // A turn later, when a screen that asks while it loads hears of it.
    DispatchQueue::main().async([] { NotificationCenter::defaultCenter().post(NSNotificationName::network); });
    return true;
}
