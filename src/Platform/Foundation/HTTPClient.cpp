/*
 * Sends requests through URLSession under one time limit and reduces each outcome to a status,
 * data and an error. An upload also builds a multipart body and checks that the answer is JSON,
 * while a plain download hands on what came.
 */
#include "Platform/Foundation/HTTPClient.h"

#include "Platform/Foundation/JSON.h"

#include <QUuid>

namespace HTTPClient {

static void send(URLRequest request, Completion completion) {
    URLSession session;
    session.timeoutIntervalForResource = timeout;
    request.timeoutInterval = timeout;
    const auto received = [completion = std::move(completion)](const auto& data, const auto& response,
                                                               const auto& error) {
        completion(response ? response->statusCode : 500, data, error);
    };
    session.dataTask(request, received)->resume();
}

void upload(const URL& url, const HTTPHeaders& headers, const QList<Part>& parts, Completion completion) {
    // A random boundary keeps the parts' own bytes from being taken for a separator.
    const auto boundary = "boundary." + QUuid::createUuid().toByteArray(QUuid::Id128);
    QByteArray body;
    for (const auto& part : parts) {
        body += "--" + boundary + "\r\nContent-Disposition: form-data; name=\"" + part.name.toUtf8() + '"';
        if (part.fileName) body += "; filename=\"" + part.fileName->toUtf8() + '"';
        // The empty line ends the part's headers; the last line break belongs to the next
        // separator, not to the data.
        body += "\r\n\r\n" + part.data + "\r\n";
    }
    body += "--" + boundary + "--\r\n";

    URLRequest request{.url = url, .method = "POST", .headers = headers, .body = body};
    request.headers.add("Content-Type", "multipart/form-data; boundary=" + boundary);
    send(request, [completion](int status, const auto& data, const auto& error) {
        // An exchange without data keeps its own error. An answer that does not parse loses its
        // data but keeps its status.
        if (!data || JSON::parse(*data)) return completion(status, data, error);
        completion(status, std::nullopt, URLError{URLError::unknown, "The answer is not JSON."});
    });
}

void get(const URL& url, Completion completion) { send({.url = url}, std::move(completion)); }

}
