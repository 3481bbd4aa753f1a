#include "Platform/Foundation/HTTPClient.h"

#include "Platform/Foundation/JSON.h"

#include <QUuid>

namespace HTTPClient {

static void send(URLRequest request, URLSessionDataTask::Completion completion) {
    URLSession session;
    session.timeoutIntervalForResource = timeout;
    request.timeoutInterval = timeout;
    session.dataTask(request, std::move(completion))->resume();
}

void upload(const URL& url, const HTTPHeaders& headers, const QList<Part>& parts,
            std::function<void(std::optional<QByteArray>, std::optional<URLError>)> completion) {
    const auto boundary = "boundary." + QUuid::createUuid().toByteArray(QUuid::Id128);
    QByteArray body;
    for (const auto& part : parts) {
        body += "--" + boundary + "\r\nContent-Disposition: form-data; name=\"" + part.name.toUtf8() + '"';
        if (part.fileName) body += "; filename=\"" + part.fileName->toUtf8() + '"';
        body += "\r\n\r\n" + part.data + "\r\n";
    }
    body += "--" + boundary + "--\r\n";

    URLRequest request{.url = url, .method = "POST", .headers = headers, .body = body};
    request.headers.add("Content-Type", "multipart/form-data; boundary=" + boundary);
    send(request, [completion](const auto& data, const auto&, const auto& error) {
        if (!data) return completion(std::nullopt, error);
        if (!JSON::parse(*data))
            return completion(std::nullopt, URLError{URLError::unknown, "The answer is not JSON."});
        completion(data, std::nullopt);
    });
}

void get(const URL& url, std::function<void(int, std::optional<QByteArray>, std::optional<URLError>)> completion) {
    send({.url = url}, [completion](const auto& data, const auto& response, const auto& error) {
        completion(response ? response->statusCode : 500, data, error);
    });
}

}
