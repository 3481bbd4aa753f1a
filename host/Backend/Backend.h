#pragma once

#include "Backend/CertificateChain.h"
#include "Backend/FormPart.h"
#include "Backend/Operations.h"
#include "Backend/Services/Services.h"

#include <condition_variable>
#include <mutex>
#include <thread>

namespace httplib {
class SSLServer;
struct Request;
struct Response;
}

// The stand-in back end: answers over TLS on the loopback address, from a thread of its own.
//
// What it answers to an operation stands in answers/NAME.json, read anew each time. In these files "{url}", "{phone}",
// "{now}" and "{n}" stand for its own address, the caller's phone, the time and a new number, and "{service}" for the
// query's item of that name, as any other item. The Services make the answers follow from what was done before.
class Backend {
public:
    // Where the answers lie, a JSON file for each operation.
    static QString answersFolder();

    struct Request {
        QString operation; // none for a plain path
        QString fault;     // why it was turned down as no proper request
        QString method;
        QString path; // with its query, as sent
        HTTPHeaders headers;
        QByteArray body;
        QMap<QString, FormPart> parts;
    };

    struct Answer {
        QByteArray body{};
        int status = 200;
        HTTPHeaders headers{};
        double delay = 0;     // seconds before the first byte
        bool isCut = false;   // the line breaks before the first byte
        bool isShort = false; // the line breaks in the middle of the body
        const char* type = "application/json";
    };

    explicit Backend(CertificateChain::Flaw flaw = CertificateChain::None);
    ~Backend();

    QString url() const { return QString("https://localhost:%1").arg(port); }
    const CertificateChain& certificates() const { return chain; }

    // Points the kit's settings here.
    void serveKit() const;

    // Starts anew with this user: what the services remember of the last one is gone.
    void setUser(User user);
    User user() const;
    // Reads or changes a service's state: `with<WalletService>([](auto& wallet) { wallet.balance = 0; })`.
    template <class S> auto with(auto use) {
        std::lock_guard lock(mutex);
        return use(services->get<S>());
    }

    // From now on this is the answer to an operation, or to a plain path.
    void answer(const QString& name, const Answer& answer);
    // The usual answer with these members put in or, where they are null, taken out.
    void change(const QString& operation, const QByteArray& members);
    void refuse(const QString& operation, const QString& resCode, const QString& errMessage = {});
    // Every operation that comes with this token gets the HTTP status 401.
    void expire(const QString& token);

    // What has arrived so far, in order; of one operation, or all.
    QList<Request> requests(const QString& operation = {}) const;

    // Forgets all that has arrived and that was changed. The user is the verified one again.
    void reset();

    inline static const QString clientKey = "stand-in-client-key";

private:
    void handle(const httplib::Request& request, httplib::Response& response);
    Answer answerTo(Request& request);
    Answer serve(const Request& request, const Json& body);
    Json fromFile(const QString& operation, const QMap<QString, QString>& values) const;

    CertificateChain chain;
    std::unique_ptr<httplib::SSLServer> server;
    std::thread thread;
    int port = 0;

    mutable std::mutex mutex;
    std::condition_variable stopped;
    bool isStopping = false;
    int answered = 0;
    QList<Request> received;
    QMap<QString, Answer> answers;
    QMap<QString, QByteArray> changes;
    QStringList expired;
    std::unique_ptr<Services> services = std::make_unique<Services>(User::Verified);
};
