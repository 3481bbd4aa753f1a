/*
 * Carries HTTP requests over Qt's network classes, with one network manager per task. A resumed
 * task joins the running ones and sends its request; the handshake is put to the challenge
 * handler, data is gathered as it comes, and the end of the reply either finishes the task or
 * follows a redirect, which sends again. Results and failures meet in one place that takes the
 * completion away, so later signals find none and do nothing. The set of running tasks has no lock
 * and is changed from the main queue, so tasks should be resumed there too.
 */
#include "Platform/Foundation/URLSession.h"

#include "Platform/Foundation/DispatchQueue.h"

#include <QCoreApplication>
#include <QHostAddress>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QSslConfiguration>
#include <QTimer>
#include <set>

namespace {

constexpr int mostRedirects = 16;

// They own themselves until they have answered.
auto& running() {
    // The set is never freed, so a task still running at exit isn't destroyed during static
    // cleanup.
    static auto* tasks = new std::set<std::shared_ptr<URLSessionDataTask>>;
    return *tasks;
}

bool isLoopback(const QString& host) { return host == "localhost" || QHostAddress(host).isLoopback(); }

// Reading one takes longer than sending a request. Never freed: that would come after the end of the TLS library.
QSslCertificate parsed(const Certificate& anchor) {
    static auto& known = *new QHash<QByteArray, QSslCertificate>;
    auto& certificate = known[anchor.der];
    // An anchor that can't be parsed stays null and is tried again at the next request.
    if (certificate.isNull()) certificate = QSslCertificate(anchor.der, QSsl::Der);
    return certificate;
}

QNetworkRequest prepared(const URLRequest& request) {
    QNetworkRequest prepared(request.url.qurl());
    // Redirects are left to `follow`, which decides about the method, the body and the
    // Authorization header.
    prepared.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::ManualRedirectPolicy);
    prepared.setAttribute(QNetworkRequest::Http2AllowedAttribute, false);
    prepared.setAttribute(QNetworkRequest::AuthenticationReuseAttribute, QNetworkRequest::Manual);
    // Set before the request's own headers, so that one of them can replace it. The encoding keeps
    // it ASCII: "My App" becomes "My%20App".
    prepared.setRawHeader("User-Agent", QUrl::toPercentEncoding(QCoreApplication::applicationName()));
    // A null value would remove the header.
    for (const auto& [name, value] : request.headers)
        prepared.setRawHeader(name.toUtf8(), value.isEmpty() ? "" : value.toUtf8());

    if (!ServerTrust::anchors.isEmpty()) {
        // Qt checks the server before any challenge is accepted, so it has to know the same roots
        // as ServerTrust.
        auto configuration = QSslConfiguration::defaultConfiguration();
        QList<QSslCertificate> roots;
        for (const auto& anchor : ServerTrust::anchors) roots.append(parsed(anchor));
        configuration.setCaCertificates(roots);
        prepared.setSslConfiguration(configuration);
    }
    return prepared;
}

}

bool URLSession::isSecure(const URL& url) {
    return url.scheme() == "https" || (url.scheme() == "http" && allowsLoopbackHTTP && isLoopback(url.host()));
}

std::shared_ptr<URLSessionDataTask> URLSession::dataTask(const URLRequest& request,
                                                         URLSessionDataTask::Completion completion) {
    // The task takes copies of the settings: later changes to the session don't reach it.
    auto task = std::make_shared<URLSessionDataTask>();
    task->request = request;
    task->completion = std::move(completion);
    task->didReceiveChallenge = didReceiveChallenge;
    task->timeoutIntervalForResource = timeoutIntervalForResource;
    task->largestAnswer = largestAnswer;
    return task;
}

bool URLSession::isIdle() { return running().empty(); }

void URLSession::dropAll() {
    // The set is emptied first, and each completion goes before its manager, so that signals from
    // the dying connection have nothing to answer.
    for (const auto& task : std::exchange(running(), {})) {
        task->completion = nullptr;
        task->manager.reset();
    }
}

void URLSessionDataTask::resume() {
    // A second call does nothing, nor does a call after `cancel`, which has taken the completion.
    if (manager || !completion) return;
    running().insert(shared_from_this());
    manager = std::make_shared<QNetworkAccessManager>();
    // Started once, so it spans all redirects, unlike the time-out in `send`. The manager is its
    // context: the timer can't fire after that is gone.
    QTimer::singleShot(int(timeoutIntervalForResource * 1000), manager.get(),
                       [this] { fail(URLError::timedOut, "The request timed out."); });
    send();
}

void URLSessionDataTask::cancel() { fail(URLError::cancelled, "cancelled"); }

void URLSessionDataTask::send() {
    const auto& url = request.url;
    if (!url.isOnWeb()) return fail(URLError::unsupportedURL, "unsupported URL");
    if (!URLSession::isSecure(url)) return fail(URLError::insecureURL, "A secure connection is required.");

    // A redirect comes through here again, and its new connection may shake hands once of its own.
    hasShakenHands = false;
    received.clear();
    const auto prepared = ::prepared(request);
    const auto method = request.method.toLatin1();
    // An empty body is still a body; only a missing one sends none.
    reply = request.body ? manager->sendCustomRequest(prepared, method, *request.body)
                         : manager->sendCustomRequest(prepared, method);

    // Each piece of data starts the time-out afresh.
    auto* timer = new QTimer(reply);
    const auto restart = [this, timer] { timer->start(int(request.timeoutInterval * 1000)); };
    QObject::connect(timer, &QTimer::timeout, [this] { fail(URLError::timedOut, "The request timed out."); });
    QObject::connect(reply, &QNetworkReply::downloadProgress, timer, restart);
    QObject::connect(reply, &QNetworkReply::uploadProgress, timer, restart);
    restart();

    // The system has refused the server already; the challenge says so to whoever keeps book of it.
    QObject::connect(reply, &QNetworkReply::sslErrors, [this] { answerChallenge(); });
    // This signal comes before any of the request is sent. A refusal has taken the completion by
    // now, and aborting here keeps the request from leaving.
    QObject::connect(reply, &QNetworkReply::encrypted, [this] {
        answerChallenge();
        if (!completion) reply->abort();
    });
    QObject::connect(reply, &QNetworkReply::readyRead, [this] { take(); });
    QObject::connect(reply, &QNetworkReply::finished, [this] { receive(); });
}

// Piece by piece, so that not even a packed answer grows beyond the limit first.
void URLSessionDataTask::take() {
    if (!completion) return;
    received += reply->readAll();
    // An answer of exactly the largest size still passes.
    if (received.size() > largestAnswer) fail(URLError::tooLong, "The answer is too long.");
}

void URLSessionDataTask::answerChallenge() {
    // A second handshake for the same request would send it twice, and a payment with it.
    if (std::exchange(hasShakenHands, true)) return fail(URLError::connectionLost, "The network connection was lost.");

    QList<Certificate> shown;
    for (const auto& certificate : reply->sslConfiguration().peerCertificateChain())
        shown.append({certificate.toDer()});
    const AuthenticationChallenge challenge{request.url.host(), std::make_shared<ServerTrust>(shown)};
    // A handler replaces the default check: the trust is then evaluated only if the handler does
    // so.
    const bool isAccepted = didReceiveChallenge ? didReceiveChallenge(challenge) == ChallengeAnswer::useCredential
                                                : challenge.serverTrust->evaluate(challenge.host);
    if (!isAccepted) fail(URLError::cancelled, "cancelled");
}

void URLSessionDataTask::receive() {
    // Fetches what came after the last piece. That may break the size limit, hence the test that
    // follows.
    take();
    if (!completion) return;
    const int status = reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
    // A 404 comes with ContentNotFoundError, which lies above the proxy error, and so counts as an
    // answer. A 200 or 404 cut short by RemoteHostClosedError, which lies below it, is a failure.
    const auto error = reply->error();
    // Any status is an answer: only what happened below HTTP is a failure.
    if (!status ||
        (error != QNetworkReply::NoError && (status < 400 || error < QNetworkReply::ProxyAuthenticationRequiredError)))
        return fail(URLError::unknown, reply->errorString());
    // Other 3xx statuses, and these without a Location, go to the completion as they are.
    static const QList<int> redirecting{301, 302, 303, 307, 308};
    if (redirecting.contains(status) && reply->hasRawHeader("Location"))
        return follow(reply->rawHeader("Location"), status);

    // `follow` has moved the request on, so this is the address that answered last.
    HTTPURLResponse response{request.url, status, {}};
    for (const auto& [name, value] : reply->rawHeaderPairs())
        response.headers.add(QString::fromUtf8(name), QString::fromUtf8(value));
    finish(received, response, std::nullopt);
}

void URLSessionDataTask::follow(const QByteArray& location, int status) {
    const QUrl from = request.url.qurl();
    // Location may be relative: "c" seen from /a/b becomes /a/c.
    const QUrl to = from.resolved(QUrl::fromEncoded(location));
    // The sixteenth redirect is still followed, the seventeenth fails.
    if (++redirects > mostRedirects) return fail(URLError::tooManyRedirects, "too many HTTP redirects");
    if (from.scheme() == "https" && to.scheme() != "https")
        return fail(URLError::insecureURL, "A secure connection is required.");

    // A 303 always turns into a GET, a 301 or 302 only from POST. So a POST loses its body at 302
    // but keeps it at 307, and a PUT keeps it at both.
    if (status == 303 || (status < 303 && request.method == "POST")) {
        request.method = "GET";
        request.body.reset();
        request.headers.remove("Content-Type");
    }
    // Credentials are for one host and port. A missing port counts as 443, so adding ":443" to an
    // https address makes no difference.
    if (from.host() != to.host() || from.port(443) != to.port(443)) request.headers.remove("Authorization");
    request.url = URL(to);
    // This runs inside the reply's own finished signal, so the reply can't be deleted at once.
    reply->deleteLater();
    manager->clearConnectionCache(); // a kept connection has no handshake, and only these tell of a second sending
    send();
}

void URLSessionDataTask::fail(URLError::Code code, const QString& description) {
    finish(std::nullopt, std::nullopt, URLError{code, description});
}

void URLSessionDataTask::finish(std::optional<QByteArray> data, std::optional<HTTPURLResponse> response,
                                std::optional<URLError> error) {
    // The first outcome wins: a time-out or an abort after it changes nothing.
    if (!completion) return;
    // The connection goes in a later turn: this one may be a call from inside it.
    DispatchQueue::main().async(
        [self = shared_from_this(), completion = std::exchange(completion, nullptr), data, response, error] {
            // `self` keeps the task alive after it leaves the set. The completion comes last, so
            // it already finds the task gone from the running ones.
            running().erase(self);
            self->manager.reset();
            completion(data, response, error);
        });
}
