/*
 * Serves HTTPS on the loopback address from a thread of its own and answers each request with an
 * answer set beforehand, a picture, or what the services make of it. A request passes through
 * handle, which copies it into Qt types, then answerTo, which picks the source of the answer, and
 * mostly serve, which joins the JSON file, the services, the translation and the changes. The
 * methods that set answers, changes, tokens and the user share this state with the server's
 * threads under one mutex. The constructor binds the port, so url() holds once it returns.
 */
#include "Backend/Backend.h"

#include "Backend/English.h"
#include "Backend/Picture.h"
#include "Backend/Services/Call.h"
#include "Platform/Devices/Reachability.h"
#include "Platform/UIKit/UIFont.h"
#include "Supports/Configuration/Settings.h"

#include <QDateTime>
#include <QFile>
#include <QFileInfo>
#include <QUrlQuery>
#include <httplib.h>

namespace {

// The socket that this thread serves, so that its line can be cut.
thread_local int connection = -1;

Json refusal(const QString& resCode, const QString& errMessage) {
    return {{"resCode", resCode}, {"errMessage", errMessage}};
}

// Status 303 makes the client fetch the new address with GET, whatever method it used here.
Backend::Answer redirectTo(const QString& address) {
    Backend::Answer answer{.status = 303};
    answer.headers.add("Location", address);
    return answer;
}

}

QString Backend::answersFolder() { return BACKEND_ANSWERS; }

// The order matters: the port is bound and the socket listens before the thread starts, so a call
// made right after construction waits in the queue instead of being turned away.
Backend::Backend(CertificateChain::Flaw flaw) : chain(flaw) {
    server = std::make_unique<httplib::SSLServer>([this](SSL_CTX& context) {
        SSL_CTX_set_info_callback(&context, [](const SSL* ssl, int, int) { connection = SSL_get_fd(ssl); });
        return chain.install(context);
    });
    // With one request for each connection, each request begins with a handshake, whose callback
    // sets the connection variable for the thread that handles it.
    server->set_keep_alive_max_count(1);
    const auto handler = [this](const auto& request, auto& response) { handle(request, response); };
    server->Get(".*", handler).Post(".*", handler).Delete(".*", handler);
    int listener = -1;
    // The library hands over its listening socket only here, while it binds. The descriptor is
    // needed to set the longer queue below.
    server->set_socket_options([&](int socket) { listener = socket; });
    port = server->bind_to_any_port("127.0.0.1");
    listen(listener, SOMAXCONN); // the library's own queue of 5 drops calls, which then wait for a second
    thread = std::thread([this] { server->listen_after_bind(); });
}

Backend::~Backend() {
    {
        // The flag changes under the mutex so that a handler about to wait out its delay can't
        // miss it.
        std::lock_guard lock(mutex);
        isStopping = true;
    }
    stopped.notify_all();
    while (!server->is_running()) std::this_thread::yield();
    // Stopping has no effect on a server that doesn't run yet, and the join would then wait
    // forever. Hence the loop above, for a Backend that goes right after it came.
    server->stop();
    thread.join();
}

// The settings belong to the whole process. Another Backend has its own port and root certificate,
// so it needs a call of its own.
void Backend::serveKit() const {
    UIFont::loadFonts(); // the banners may be asked for before the kit has written anything
    Settings::shared().apiBase = url();
    Settings::shared().samplePicture = url() + "/images/160x160/7FA6C9/Sample";
    Settings::shared().homePage = url() + "/";
    Settings::shared().faqPage = url() + "/faq";
    Settings::shared().partnerBankPage = url() + "/bank/terms";
    Settings::shared().checkoutDemoBase = url();
    Settings::shared().publicKeyPin = chain.publicKeyPin();
    ServerTrust::anchors = {chain.root()};
    Reachability::provider = [] { return true; }; // loopback needs no route
}

void Backend::setUser(User user) {
    std::lock_guard lock(mutex);
    services = std::make_unique<Services>(user);
}

User Backend::user() const {
    std::lock_guard lock(mutex);
    return services->user;
}

// The name is compared with the path without its query first, then with the operation. Such an
// answer goes out as it stands: no service sees the call, and neither translation nor changes
// apply.
void Backend::answer(const QString& name, const Answer& answer) {
    std::lock_guard lock(mutex);
    answers[name] = answer;
}

// A second change to the same operation replaces the first and isn't added to it.
void Backend::change(const QString& operation, const QByteArray& members) {
    std::lock_guard lock(mutex);
    changes[operation] = members;
}

// The HTTP status stays 200; the refusal is in the body only, and its message isn't translated.
void Backend::refuse(const QString& operation, const QString& resCode, const QString& errMessage) {
    answer(operation, {.body = JSON::text(refusal(resCode, errMessage))});
}

void Backend::expire(const QString& token) {
    std::lock_guard lock(mutex);
    expired += "Bearer " + token;
}

QList<Backend::Request> Backend::requests(const QString& operation) const {
    std::lock_guard lock(mutex);
    auto found = received;
    if (!operation.isEmpty()) found.removeIf([&](const Request& request) { return request.operation != operation; });
    return found;
}

// The count of answers goes on, so numbers given out before a reset don't come again after it.
void Backend::reset() {
    std::lock_guard lock(mutex);
    received.clear();
    answers.clear();
    changes.clear();
    expired.clear();
    services = std::make_unique<Services>(User::Verified);
}

void Backend::handle(const httplib::Request& request, httplib::Response& response) {
    Request arrived;
    arrived.method = QString::fromStdString(request.method);
    arrived.path = QString::fromStdString(request.target);
    arrived.body = QByteArray::fromStdString(request.body);
    for (const auto& [name, value] : request.headers)
        arrived.headers.add(QString::fromStdString(name), QString::fromStdString(value));
    for (const auto& [name, part] : request.files)
        arrived.parts[QString::fromStdString(name)] = {QString::fromStdString(part.filename),
                                                       QByteArray::fromStdString(part.content)};

    std::unique_lock lock(mutex);
    const auto answer = answerTo(arrived);
    // Recorded after answerTo, which fills in the operation and the fault, and before the delay,
    // so that requests() shows a call that still waits for its answer.
    received.append(arrived);
    // The wait gives up the mutex, so other calls are answered meanwhile. A delay of 0 ends at
    // once, and the destructor ends a longer one early.
    stopped.wait_for(lock, std::chrono::duration<double>(answer.delay), [this] { return isStopping; });
    lock.unlock();

    if (answer.isCut) ::shutdown(connection, SHUT_RDWR);
    response.status = answer.status;
    for (const auto& [name, value] : answer.headers) response.set_header(name.toStdString(), value.toStdString());
    if (!answer.isShort) return response.set_content(answer.body.toStdString(), answer.type);
    // Announces one byte more than there is: a body of 20 bytes is sent with a length of 21.
    // Returning false after the 20 then ends the transfer as broken.
    response.set_content_provider(size_t(answer.body.size()) + 1, answer.type,
                                  [body = answer.body.toStdString()](size_t, size_t, httplib::DataSink& sink) {
                                      sink.write(body.data(), body.size());
                                      return false;
                                  });
}

Backend::Answer Backend::answerTo(Request& request) {
    const auto path = request.path.section('?', 0, 0);
    // A path's own answer comes before all checks, so it also works for paths that no operation
    // has.
    if (answers.contains(path)) return answers[path];
    if (path.startsWith("/images/")) return {.body = picture(path), .type = "image/png"};

    const auto body = JSON::parse(request.body);
    if (services->serves(path)) return serve(request, body ? *body : Json());
    const auto* operation = Operation::find(request.method, path, body ? *body : Json());
    if (!operation) return {.body = JSON::text(refusal("404", "No such operation")), .status = 404};
    // The name is noted before the checks, so a request that is turned down can still be found by
    // its operation.
    request.operation = operation->name;
    request.fault =
        operation->fault(request.path.section('?', 1), request.headers, clientKey, Settings::shared().sdkKey);
    if (!request.fault.isEmpty())
        return {.body = JSON::text(refusal("400", "Bad request: " + request.fault)), .status = 400};
    // An expired token wins over an answer set for the operation. A request without the header
    // compares as empty and matches no entry, since each begins with "Bearer ".
    if (expired.contains(request.headers.value("Authorization").value_or(QString()))) return {.status = 401};
    if (answers.contains(request.operation)) return answers[request.operation];

    return serve(request, body ? *body : Json());
}

static QMap<QString, QString> queryOf(const Backend::Request& request) {
    auto items = QUrlQuery(request.path.section('?', 1)).queryItems(QUrl::FullyDecoded);
    // A plus sign in a form means a space, which QUrlQuery leaves alone: "a+b%2Bc" becomes "a
    // b+c". The form's items come last, so they win over items of the same name in the address.
    if (request.headers.value("Content-Type") == "application/x-www-form-urlencoded")
        items += QUrlQuery(QString(request.body).replace('+', ' ')).queryItems(QUrl::FullyDecoded);
    QMap<QString, QString> query;
    for (const auto& [name, value] : items) query[name] = value;
    return query;
}

Backend::Answer Backend::serve(const Request& request, const Json& body) {
    QMap<QString, QString> values;
    // The function for usual answers refers to the values, which are filled in only below because
    // the phone comes from the call itself. It must not be used before that.
    Call call{.operation = request.operation,
              .path = request.path.section('?', 0, 0),
              .query = queryOf(request),
              .request = body,
              .headers = request.headers,
              .parts = request.parts,
              .url = url(),
              .serial = QString::number(100000 + ++answered),
              .usual = [&](const QString& operation) { return fromFile(operation, values); }};
    values = {{"url", call.url},
              {"phone", call.phone()},
              {"n", call.serial},
              {"now", QDateTime::currentDateTime().toString("HH:mm - dd/MM/yyyy")}};
    // Items of the query replace the values above: with "phone=1" in it, "{phone}" becomes 1 and
    // not the caller's number.
    values.insert(call.query);
    if (!call.operation.isEmpty()) call.answer = call.usual(call.operation);
    services->handle(call);

    if (!call.redirect.isEmpty()) return redirectTo(call.redirect);
    if (!call.page.isEmpty()) return {.body = call.page.toUtf8(), .type = "text/html; charset=utf-8"};
    translate(call.answer, call.header("language"));
    // Patched after the translation, so changed members go out in the words they were given.
    if (const auto members = JSON::parse(changes.value(call.operation))) call.answer.merge_patch(*members);
    return {.body = JSON::text(call.answer), .isCut = call.isCut};
}

// Puts the values in the place of their names.
static void fill(Json& json, const QMap<QString, QString>& values) {
    // Only string values are filled in, not the names of members. The values are put in by the
    // order of their names, so a value for "n" that holds "{url}" is itself filled in afterwards.
    if (json.is_string()) {
        auto text = QString::fromStdString(json);
        for (auto value = values.begin(); value != values.end(); ++value)
            text.replace('{' + value.key() + '}', value.value());
        json = text.toStdString();
    }
    if (json.is_structured())
        for (auto& item : json) fill(item, values);
}

// Only the last part of the service's name counts, so "a/b" looks for the file ending in "-b.json"
// in the same folder. A file that can't be read gives a refusal in place of an answer.
Json Backend::fromFile(const QString& operation, const QMap<QString, QString>& values) const {
    // Some operations answer each service differently.
    QFile own(answersFolder() + '/' + operation + '-' + QFileInfo(values["service"]).fileName() + ".json");
    QFile common(answersFolder() + '/' + operation + ".json");
    auto& file = own.exists() ? own : common;
    const auto read = file.open(QFile::ReadOnly) ? JSON::parse(file.readAll()) : nullptr;
    if (!read) return refusal("500", "No answer to " + operation);
    auto answer = *read;
    fill(answer, values);
    return answer;
}
