#pragma once

#include "Backend/CertificateChain.h"
#include "Platform/Foundation/URLRequest.h"

#include <QMap>
#include <condition_variable>
#include <mutex>
#include <thread>

namespace httplib {
class SSLServer;
struct Request;
struct Response;
}

// The stand-in back end: answers over TLS on the loopback address, from a thread of its own.
class Backend {
public:
    struct Request {
        QString method;
        QString path; // with its query, as sent
        HTTPHeaders headers{};
        QByteArray body{};
    };

    struct Answer {
        QByteArray body{};
        int status = 200;
        HTTPHeaders headers{};
        double delay = 0;     // seconds before the first byte
        bool isCut = false;   // the line breaks before the first byte
        bool isShort = false; // the line breaks in the middle of the body
    };

    explicit Backend(CertificateChain::Flaw flaw = CertificateChain::None);
    ~Backend();

    QString url() const { return QString("https://localhost:%1").arg(port); }
    const CertificateChain& certificates() const { return chain; }

    // From now on this is the answer to a path.
    void answer(const QString& path, const Answer& answer);

    // What has arrived so far, in order.
    QList<Request> requests() const;

private:
    void handle(const httplib::Request& request, httplib::Response& response);
    Answer answerTo(const Request& request);

    CertificateChain chain;
    std::unique_ptr<httplib::SSLServer> server;
    std::thread thread;
    int port = 0;

    mutable std::mutex mutex;
    std::condition_variable stopped;
    bool isStopping = false;
    QList<Request> received;
    QMap<QString, Answer> answers;
};
