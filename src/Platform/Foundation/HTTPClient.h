#pragma once

#include "Platform/Foundation/URLSession.h"

// Uploads and plain downloads. The server's certificates are checked in the ordinary way.
namespace HTTPClient {

struct Part {
    QString name;
    QByteArray data;
    std::optional<QString> fileName{};
};

// Brings the HTTP status, 500 when there was no answer.
using Completion = std::function<void(int, std::optional<QByteArray>, std::optional<URLError>)>;

// Posts a multipart form. Any HTTP status is accepted, but the answer must be JSON.
void upload(const URL& url, const HTTPHeaders& headers, const QList<Part>& parts, Completion completion);

void get(const URL& url, Completion completion);

// Seconds without data, and for an exchange in all.
inline double timeout = 45;

}
