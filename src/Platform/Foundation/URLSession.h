#pragma once

#include "Platform/Foundation/ServerTrust.h"
#include "Platform/Foundation/URLRequest.h"

#include <functional>
#include <memory>

class QNetworkAccessManager;
class QNetworkReply;

struct HTTPURLResponse {
    URL url;
    int statusCode = 0;
    HTTPHeaders headers;
};

struct URLError {
    enum Code { unknown, cancelled, timedOut, unsupportedURL, insecureURL, tooManyRedirects, connectionLost, tooLong };

    Code code = unknown;
    QString description;
};

// Sent after each handshake, before any byte of the request.
struct AuthenticationChallenge {
    QString host;
    std::shared_ptr<ServerTrust> serverTrust;
};
enum class ChallengeAnswer { useCredential, cancel };

// One request on a connection of its own. Its completion comes once, as a turn of the main queue.
class URLSessionDataTask : public std::enable_shared_from_this<URLSessionDataTask> {
public:
    using Completion =
        std::function<void(std::optional<QByteArray>, std::optional<HTTPURLResponse>, std::optional<URLError>)>;

    void resume();
    void cancel();

private:
    friend class URLSession;

    void send();
    void answerChallenge();
    void take();
    void receive();
    void follow(const QByteArray& location, int status);
    void fail(URLError::Code code, const QString& description);
    void finish(std::optional<QByteArray> data, std::optional<HTTPURLResponse> response, std::optional<URLError> error);

    URLRequest request;
    Completion completion;
    std::function<ChallengeAnswer(const AuthenticationChallenge&)> didReceiveChallenge;
    double timeoutIntervalForResource = 0;
    qint64 largestAnswer = 0;

    std::shared_ptr<QNetworkAccessManager> manager;
    QNetworkReply* reply = nullptr;
    QByteArray received;
    int redirects = 0;
    bool hasShakenHands = false;
};

// Ephemeral: cookies, caches and credentials live as long as one task, and never reach the disk.
class URLSession {
public:
    std::shared_ptr<URLSessionDataTask> dataTask(const URLRequest& request, URLSessionDataTask::Completion completion);

    // Ends all tasks without an answer. For a test's end.
    static void dropAll();
    static bool isIdle(); // no task waits for its answer

    // Without one, a server is accepted when its trust evaluates for the host.
    std::function<ChallengeAnswer(const AuthenticationChallenge&)> didReceiveChallenge;
    double timeoutIntervalForResource = 120; // seconds for the whole task
    qint64 largestAnswer = 32 * 1024 * 1024; // bytes; a longer one fails

    // Plain http is refused. Tests may allow it for the loopback address.
    inline static bool allowsLoopbackHTTP = false;
    static bool isSecure(const URL& url);
};
