/*
 * Runs URLSession against servers on the local machine and checks both what reaches them and what
 * comes back. A test gives the Backend its answers by path, sends a request through `send`, which
 * waits for the completion handler, and compares the Result with the requests that the Backend
 * recorded. The trusted roots are global, so SetUp puts in the Backend's own root and TearDown
 * takes it out again. RedirectingServer speaks HTTP over TLS by hand, to control when a connection
 * stays open and when it breaks.
 */
#include "Platform/Foundation/URLSession.h"

#include "Backend/Backend.h"
#include "Support/TestCase.h"
#include "Support/Work.h"

#include <QTcpServer>
#include <QTcpSocket>
#include <atomic>
#include <fcntl.h>
#include <thread>
#include <unistd.h>

namespace {

struct Result {
    std::optional<QByteArray> data;
    std::optional<HTTPURLResponse> response;
    std::optional<URLError> error;
};

// Keeps its connections open, as the stand-in doesn't. Sends "/start" on to "/pay", and cuts the line there.
class RedirectingServer : public QTcpServer {
public:
    explicit RedirectingServer(const CertificateChain& chain) {
        chain.install(*context);
        listen(QHostAddress::LocalHost);
    }

    // Atomic because the connection threads count here while the test's thread reads.
    std::atomic<int> payments = 0;

private:
    void incomingConnection(qintptr socket) override {
        // The bare descriptor goes to a thread of its own and not to a Qt socket, so `serve` can
        // block on it and has to close it.
        threads.emplace_back([this, socket] { serve(int(socket)); });
    }
    void serve(int socket) {
        // Clears the status flags, O_NONBLOCK among them. Without that SSL_read could return
        // before a byte is there, which would end the loop below.
        fcntl(socket, F_SETFL, 0);
        const std::shared_ptr<SSL> line(SSL_new(context.get()), SSL_free);
        SSL_set_fd(line.get(), socket);
        SSL_set_accept_state(line.get());
        const QByteArray redirect = "HTTP/1.1 307 Moved\r\nLocation: /pay\r\nContent-Length: 0\r\n\r\n";
        QByteArray request;
        // Reads byte by byte and takes "{}" for the end of a request, which holds because that is
        // the body the test sends. No header is parsed for a length.
        for (char byte; SSL_read(line.get(), &byte, 1) == 1;) {
            if (!request.append(byte).endsWith("{}")) continue;
            // The exchange empties the buffer, so the next request on this connection is matched
            // from its own first byte.
            if (std::exchange(request, {}).startsWith("POST /pay")) {
                ++payments;
                // Leaves without an answer, so the client sees its line break after the payment
                // has arrived.
                break;
            }
            SSL_write(line.get(), redirect.data(), int(redirect.size()));
        }
        ::close(socket);
    }

    std::shared_ptr<SSL_CTX> context{SSL_CTX_new(TLS_server_method()), SSL_CTX_free};
    // Declared last and so destroyed first: the threads are joined before the context and the
    // counter they use go away.
    std::vector<std::jthread> threads;
};

class URLSessionTest : public ::testing::Test {
protected:
    void SetUp() override { ServerTrust::anchors = {backend.certificates().root()}; }
    void TearDown() override {
        URLSession::dropAll();
        ServerTrust::anchors.clear();
    }

    // Turns the asynchronous answer into a return value. The handler has to run exactly once, and
    // not before `resume` has returned. If no answer comes, the check fails and the caller gets a
    // Result with all three parts empty.
    Result send(URLRequest request, URLSession session = {}) {
        std::optional<Result> result;
        auto task = session.dataTask(request, [&](auto data, auto response, auto error) {
            EXPECT_FALSE(result) << "answered twice";
            result = Result{data, response, error};
        });
        task->resume();
        EXPECT_FALSE(result) << "answered inside the call";
        EXPECT_TRUE(waitUntil([&] { return result.has_value(); })) << request.url.absoluteString().toStdString();
        return result.value_or(Result{});
    }
    URLRequest request(const QString& path) const { return {.url = URL(backend.url() + path)}; }

    Backend backend;
};

}

TEST_F(URLSessionTest, AnyStatusIsAnAnswer) {
    for (const int status : {200, 204, 400, 401, 404, 407, 500, 503}) {
        backend.answer("/status", {.body = status == 204 ? "" : "body", .status = status});
        const auto result = send(request("/status"));
        ASSERT_TRUE(result.response) << status << " " << result.error->description.toStdString();
        EXPECT_EQ(result.response->statusCode, status);
        // An empty body is still data: the optional holds an empty array, and nullopt would fail
        // here.
        EXPECT_EQ(result.data, status == 204 ? "" : "body") << status;
        EXPECT_FALSE(result.error);
    }
}

TEST_F(URLSessionTest, SendsWhatTheRequestSays) {
    backend.answer("/a", {.body = "{}"});
    for (const auto* method : {"GET", "POST", "DELETE"}) {
        // The escapes have to arrive as written: %2F must not turn into a slash, nor the tilde
        // into an escape.
        auto request = this->request("/a?q=%26%2F%20%C3%A9~");
        request.method = method;
        if (request.method != "GET") request.body = "{\"b\":1}";
        // A line break sent as it stands would end this header and start one called X-Evil.
        request.headers.add("X-Tenant", "A\r\nX-Evil: 1");
        // The same name in other letters: the server has to see this later value, with the line
        // break and the zero character taken out.
        request.headers.add("x-tenant", QString("B\nC") + QChar(0));
        send(request);
        const auto sent = backend.requests().last();
        EXPECT_EQ(sent.method, method);
        EXPECT_EQ(sent.path, "/a?q=%26%2F%20%C3%A9~");
        EXPECT_EQ(sent.body, request.body.value_or(QByteArray()));
        EXPECT_EQ(sent.headers.value("X-Tenant"), "BC");
        EXPECT_FALSE(sent.headers.value("X-Evil"));
    }
}

TEST_F(URLSessionTest, FailuresBringNoData) {
    backend.answer("/slow", {.body = "{}", .delay = 60});
    backend.answer("/cut", {.body = "{}", .isCut = true});
    backend.answer("/short", {.body = "{}", .isShort = true});
    // 33 MiB is more than the client accepts, so the answer has to end as `tooLong`.
    backend.answer("/endless", {.body = QByteArray(33 * 1024 * 1024, ' '), .type = "image/png"});
    auto slow = request("/slow");
    // Short enough to run out before the delayed answer comes.
    slow.timeoutInterval = 0.05;
    auto post = request("/cut");
    post.method = "POST";
    post.body = "{}";
    auto elsewhere = request("");
    // Nothing is expected to listen on port 1, so the connection itself fails.
    elsewhere.url = URL(QString("https://localhost:1"));

    const struct {
        URLRequest request;
        URLError::Code code;
    } cases[] = {
        {slow, URLError::timedOut},
        {request("/cut"), URLError::connectionLost},
        {post, URLError::connectionLost},
        {request("/short"), URLError::unknown},
        {request("/endless"), URLError::tooLong},
        {elsewhere, URLError::unknown},
        {{.url = URL(QString("/relative/path"))}, URLError::unsupportedURL},
        {{.url = URL(QString("ftp://localhost/a"))}, URLError::unsupportedURL},
        {{.url = URL(backend.url().replace("https", "http"))}, URLError::insecureURL},
    };
    for (const auto& test : cases) {
        const auto result = send(test.request);
        const auto name = test.request.url.absoluteString().toStdString();
        // An answer that broke off halfway must not show its status or the part of the body that
        // did arrive.
        EXPECT_FALSE(result.data || result.response) << name;
        ASSERT_TRUE(result.error) << name;
        EXPECT_EQ(result.error->code, test.code) << name << ": " << result.error->description.toStdString();
        EXPECT_FALSE(result.error->description.isEmpty()) << name;
    }
    // A request whose line breaks is never sent again: it may be a payment.
    const auto requests = backend.requests();
    // The table asks for "/cut" twice, once with GET and once with POST, so 2 means that neither
    // was repeated.
    EXPECT_EQ(std::ranges::count(requests, QString("/cut"), &Backend::Request::path), 2);
}

TEST_F(URLSessionTest, CancelAnswersOnceInALaterTurn) {
    backend.answer("/slow", {.body = "{}", .delay = 60});
    QList<URLError::Code> errors;
    URLSession session;
    const auto task = session.dataTask(request("/slow"), [&](auto data, auto, auto error) {
        EXPECT_FALSE(data);
        errors.append(error->code);
    });
    task->resume();
    // Waits until the server has the request, so that the cancel meets a task that is really under
    // way.
    ASSERT_TRUE(waitUntil([&] { return !backend.requests().isEmpty(); }));
    task->cancel();
    // The second cancel must not add a second answer.
    task->cancel();
    // Nothing may be reported inside `cancel`. The error comes only when `advance` lets the next
    // turn run.
    EXPECT_TRUE(errors.isEmpty());
    advance();
    EXPECT_EQ(errors, QList{URLError::cancelled});
}

TEST_F(URLSessionTest, ResourceTimeoutCountsTheWholeTask) {
    backend.answer("/slow", {.body = "{}", .delay = 60});
    URLSession session;
    // The request keeps its own default timeout, so it is this limit on the session that ends the
    // task.
    session.timeoutIntervalForResource = 0.05;
    EXPECT_EQ(send(request("/slow"), session).error->code, URLError::timedOut);
}

TEST_F(URLSessionTest, RefusedChallengeStopsBeforeTheRequest) {
    const struct {
        CertificateChain::Flaw flaw;
        // How many certificates the trust object should hold: 3 for a whole chain and 2 without
        // the intermediate, which must evaluate as good all the same.
        qsizetype certificates;
        bool evaluates;
    } cases[] = {
        {CertificateChain::None, 3, true},
        {CertificateChain::WithoutIntermediate, 2, true},
        {CertificateChain::Expired, 3, false},
        {CertificateChain::OtherHost, 3, false},
    };
    for (const auto& test : cases) {
        Backend server(test.flaw);
        // Every server here is a new Backend, so its own root has to be the trusted one. Otherwise
        // the good chains would fail as well.
        ServerTrust::anchors = {server.certificates().root()};
        URLRequest request{.url = URL(server.url() + "/a")};
        int challenges = 0;
        URLSession session;
        session.didReceiveChallenge = [&](const AuthenticationChallenge& challenge) {
            ++challenges;
            EXPECT_EQ(challenge.host, "localhost");
            EXPECT_EQ(challenge.serverTrust->evaluate(challenge.host), test.evaluates) << test.flaw;
            EXPECT_EQ(challenge.serverTrust->certificates().size(), test.certificates) << test.flaw;
            // Refuses even where the chain is good, to show that the handler has the last word and
            // that no request goes out after a refusal.
            return ChallengeAnswer::cancel;
        };
        EXPECT_EQ(send(request, session).error->code, URLError::cancelled) << test.flaw;
        EXPECT_EQ(challenges, 1) << test.flaw;
        EXPECT_TRUE(server.requests().isEmpty()) << test.flaw;
        // Without a handler the chain alone decides.
        EXPECT_EQ(send(request).response.has_value(), test.evaluates) << test.flaw;
        // A chain that doesn't hold stops the request before it is sent, so the server has
        // recorded nothing.
        EXPECT_EQ(server.requests().size(), test.evaluates ? 1 : 0) << test.flaw;
    }
    // Without anchors the system's roots are used, and the Backend's root isn't among them.
    ServerTrust::anchors.clear();
    EXPECT_FALSE(send(request("/a")).data) << "a root of our own is none of the system's";
}

TEST_F(URLSessionTest, RedirectsAreFollowedWithCare) {
    Backend other;
    other.answer("/end", {.body = "other"});
    backend.answer("/end", {.body = "same"});
    const auto redirect = [&](const QString& path, int status, const QString& to) {
        Backend::Answer answer{.status = status};
        answer.headers.add("Location", to);
        backend.answer(path, answer);
    };
    // Leads back to itself, so only the client's limit on redirects can end it.
    redirect("/loop", 302, "/loop");
    // Leads from https to http, which has to be refused although the redirect came from a trusted
    // server.
    redirect("/insecure", 302, backend.url().replace("https", "http") + "/end");

    // 302 and 303 turn the POST into a GET without a body, while 307 and 308 repeat the method and
    // the body. The Authorization header goes along within one server and is dropped on the way to
    // another.
    const struct {
        int status;
        QString to;
        const char* method;
        QByteArray body;
        bool isAuthorised;
    } cases[] = {
        {302, "/end", "GET", "", true},
        {303, backend.url() + "/end", "GET", "", true},
        {307, "/end", "POST", "{}", true},
        {308, other.url() + "/end", "POST", "{}", false},
    };
    for (const auto& test : cases) {
        redirect("/start", test.status, test.to);
        auto request = this->request("/start");
        request.method = "POST";
        request.body = "{}";
        request.headers.add("Authorization", "Bearer T");
        int challenges = 0;
        URLSession session;
        session.didReceiveChallenge = [&](const AuthenticationChallenge&) {
            ++challenges;
            return ChallengeAnswer::useCredential;
        };
        const auto result = send(request, session);
        const bool isOther = test.to.startsWith(other.url());
        EXPECT_EQ(result.data, isOther ? "other" : "same") << test.status;
        // One challenge for the first request and one for the redirect's target, also when both
        // are on the same server.
        EXPECT_EQ(challenges, 2) << test.status;
        // Looks at the server where the redirect ended, whose last request is the one that
        // followed it.
        const auto sent = (isOther ? other : backend).requests().last();
        EXPECT_EQ(sent.method, test.method) << test.status;
        EXPECT_EQ(sent.body, test.body) << test.status;
        EXPECT_EQ(sent.headers.value("Authorization").has_value(), test.isAuthorised) << test.status;
    }
    EXPECT_EQ(send(request("/loop")).error->code, URLError::tooManyRedirects);
    EXPECT_EQ(send(request("/insecure")).error->code, URLError::insecureURL);
}

TEST_F(URLSessionTest, APaymentIsSentOnceAlsoAfterARedirect) {
    RedirectingServer server(backend.certificates());
    const URL start(QString("https://localhost:%1/start").arg(server.serverPort()));
    // The server closes the line after "/pay", so an error is the right outcome here.
    EXPECT_TRUE(send({.url = start, .method = "POST", .body = "{}"}).error);
    // The POST to "/pay" may travel on the connection left open by the redirect. Clients often
    // repeat a request when a reused connection breaks, and here that would count a second
    // payment.
    EXPECT_EQ(server.payments, 1);
}

TEST_F(URLSessionTest, TheSystemsRootsAreReadOnce) {
    ServerTrust::anchors.clear();
    // Evaluates a root the system doesn't know, so the answer is false, but the system's roots
    // have to be consulted for it.
    const auto evaluate = [&] { EXPECT_FALSE(ServerTrust({backend.certificates().root()}).evaluate("localhost")); };
    double fastest = secondsOfWork(evaluate);
    // Keeps the fastest of 11 runs, so that neither a first run that reads the roots nor a busy
    // machine decides the result.
    for (int i = 0; i < 10; ++i) fastest = std::min(fastest, secondsOfWork(evaluate));
    EXPECT_LT(fastest, 0.02); // reading them takes 35 ms
}

// Over plain http, so that the bytes themselves can be read.
TEST_F(URLSessionTest, HeadersKeepTheirOrderAlsoWhenEmpty) {
    QTcpServer server;
    server.listen(QHostAddress::LocalHost);
    QByteArray sent;
    QObject::connect(&server, &QTcpServer::newConnection, [&] {
        auto* line = server.nextPendingConnection();
        QObject::connect(line, &QTcpSocket::readyRead, [&, line] {
            sent += line->readAll();
            // A request may arrive in pieces, so they are gathered until the empty line that ends
            // a GET without a body.
            if (sent.endsWith("\r\n\r\n")) line->write("HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n");
        });
    });
    URLRequest request{.url = URL(QString("http://127.0.0.1:%1/a").arg(server.serverPort()))};
    request.headers.add("X-Phone", QString());
    request.headers.add("Accept-Language", "vi");
    request.headers.add("X-Tenant", "T");
    request.headers.add("x-phone", QString());

    // Plain http is refused even to the own machine until the flag below allows it.
    EXPECT_EQ(send(request).error->code, URLError::insecureURL);
    URLSession::allowsLoopbackHTTP = true;
    EXPECT_EQ(send(request).response->statusCode, 200);
    // The flag is static and would otherwise stay on for the tests that run after this one.
    URLSession::allowsLoopbackHTTP = false;
    // Newer releases of Qt send the names in small letters, which HTTP allows.
    EXPECT_TRUE(sent.toLower().contains("x-phone: \r\naccept-language: vi\r\nx-tenant: t\r\n")) << sent.toStdString();
}
