#include "Backend/Backend.h"

#include "Supports/Configuration/Settings.h"

#include <QFile>
#include <httplib.h>
#include <nlohmann/json.hpp>

namespace {

// The socket that this thread serves, so that its line can be cut.
thread_local int connection = -1;

Json refusal(const QString& resCode, const QString& errMessage) {
    return {{"resCode", resCode.toStdString()}, {"errMessage", errMessage.toStdString()}};
}

}

Backend::Backend(CertificateChain::Flaw flaw) : chain(flaw) {
    server = std::make_unique<httplib::SSLServer>([this](SSL_CTX& context) {
        SSL_CTX_set_info_callback(&context, [](const SSL* ssl, int, int) { connection = SSL_get_fd(ssl); });
        return chain.install(context);
    });
    server->set_keep_alive_max_count(1);
    const auto handler = [this](const auto& request, auto& response) { handle(request, response); };
    server->Get(".*", handler).Post(".*", handler).Delete(".*", handler);
    port = server->bind_to_any_port("127.0.0.1");
    thread = std::thread([this] { server->listen_after_bind(); });
}

Backend::~Backend() {
    {
        std::lock_guard lock(mutex);
        isStopping = true;
    }
    stopped.notify_all();
    while (!server->is_running())
        std::this_thread::yield();
    server->stop();
    thread.join();
}

void Backend::serveKit() const {
    Settings::shared().apiBase = url();
    Settings::shared().publicKeyPin = chain.publicKeyPin();
    ServerTrust::anchors = {chain.root()};
}

void Backend::answer(const QString& name, const Answer& answer) {
    std::lock_guard lock(mutex);
    answers[name] = answer;
}

void Backend::change(const QString& operation, const QByteArray& members) {
    std::lock_guard lock(mutex);
    changes[operation] = members;
}

void Backend::refuse(const QString& operation, const QString& resCode, const QString& errMessage) {
    answer(operation, {.body = JSON::text(refusal(resCode, errMessage))});
}

QList<Backend::Request> Backend::requests(const QString& operation) const {
    std::lock_guard lock(mutex);
    auto found = received;
    if (!operation.isEmpty()) found.removeIf([&](const Request& request) { return request.operation != operation; });
    return found;
}

void Backend::reset() {
    std::lock_guard lock(mutex);
    received.clear();
    answers.clear();
    changes.clear();
    account = {};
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
    received.append(arrived);
    stopped.wait_for(lock, std::chrono::duration<double>(answer.delay), [this] { return isStopping; });
    lock.unlock();

    if (answer.isCut) ::shutdown(connection, SHUT_RDWR);
    response.status = answer.status;
    for (const auto& [name, value] : answer.headers)
        response.set_header(name.toStdString(), value.toStdString());
    if (!answer.isShort) return response.set_content(answer.body.toStdString(), "application/json");
    response.set_content_provider(size_t(answer.body.size()) + 1, "application/json",
                                  [body = answer.body.toStdString()](size_t, size_t, httplib::DataSink& sink) {
                                      sink.write(body.data(), body.size());
                                      return false;
                                  });
}

Backend::Answer Backend::answerTo(Request& request) {
    const auto path = request.path.section('?', 0, 0);
    if (answers.contains(path)) return answers[path];

    const auto body = JSON::parse(request.body);
    const auto* operation = Operation::find(request.method, path, body ? *body : Json());
    if (!operation) return {.body = JSON::text(refusal("404", "No such operation")), .status = 404};
    request.operation = operation->name;
    request.fault =
        operation->fault(request.path.section('?', 1), request.headers, clientKey, Settings::shared().sdkKey);
    if (!request.fault.isEmpty())
        return {.body = JSON::text(refusal("400", "Bad request: " + request.fault)), .status = 400};
    if (answers.contains(request.operation)) return answers[request.operation];

    auto answer = fromFile(request.operation, request);
    account.update(request.operation, body ? *body : Json(), request.headers.value("X-Phone").value_or(QString()),
                   answer);
    if (const auto members = JSON::parse(changes.value(request.operation))) answer.merge_patch(*members);
    return {.body = JSON::text(answer)};
}

Json Backend::fromFile(const QString& operation, const Request& request) {
    QFile file(BACKEND_ANSWERS "/" + operation + ".json");
    auto text = file.open(QFile::ReadOnly) ? file.readAll() : QByteArray(R"({"resCode":"000"})");
    text.replace("{url}", url().toUtf8());
    text.replace("{phone}", request.headers.value("X-Phone").value_or(QString()).toUtf8());
    text.replace("{n}", QByteArray::number(++answered));
    const auto answer = JSON::parse(text);
    return answer ? *answer : refusal("500", "No JSON: " + operation);
}
