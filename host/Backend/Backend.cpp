#include "Backend/Backend.h"

#include <httplib.h>

namespace {

// The socket that this thread serves, so that its line can be cut.
thread_local int connection = -1;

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

void Backend::answer(const QString& path, const Answer& answer) {
    std::lock_guard lock(mutex);
    answers[path] = answer;
}

QList<Backend::Request> Backend::requests() const {
    std::lock_guard lock(mutex);
    return received;
}

void Backend::handle(const httplib::Request& request, httplib::Response& response) {
    Request arrived{QString::fromStdString(request.method),
                    QString::fromStdString(request.target),
                    {},
                    QByteArray::fromStdString(request.body)};
    for (const auto& [name, value] : request.headers)
        arrived.headers.add(QString::fromStdString(name), QString::fromStdString(value));

    std::unique_lock lock(mutex);
    received.append(arrived);
    const auto answer = answerTo(arrived);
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

Backend::Answer Backend::answerTo(const Request& request) {
    const auto path = request.path.section('?', 0, 0);
    return answers.value(path, Answer{R"({"resCode":"404","errMessage":"No such operation"})", 404});
}
