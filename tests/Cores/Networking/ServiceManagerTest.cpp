#include "Cores/Networking/ServiceManager.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Support/BackendTest.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Texts/StringError.h"

namespace {

class ServiceManagerTest : public BackendTest {
protected:
    ServiceManagerTest() {
        for (const auto& name : {NSNotificationName::error400, NSNotificationName::errorSSLPinning,
                                 NSNotificationName::tokenExpire, NSNotificationName::network})
            NotificationCenter::defaultCenter().addObserver(
                observer, [this](const auto& event) { events.append(event.name); }, name);
    }

    // The events are the order in which all is told.
    void send(const QString& url, bool isCertificatePinning = false) {
        events.clear();
        status.clear();
        manager.callAPI(
            {.url = URL(url), .timeoutInterval = url.endsWith("/slow") ? 0.1 : 5}, isCertificatePinning,
            [this](const auto& status, const auto& body, const auto& error) {
                events.append("callback");
                this->status = status;
                this->body = body;
                this->error = error;
            },
            [this] { events.append("complete"); }, [this](auto&) { events.append("task"); });
        ASSERT_TRUE(waitUntil([&] { return !status.isEmpty(); }));
    }

    ServiceManager manager;
    std::shared_ptr<int> observer = std::make_shared<int>();
    QStringList events;
    QString status;
    std::optional<QString> body;
    std::optional<AppError> error;
};

QString message(const QString& code) { return StringError::code(code, StringError::TypeError::resCode); }

}

TEST_F(ServiceManagerTest, ToldFromTheAnswer) {
    const struct {
        int status;
        QByteArray body;
        std::optional<AppError> error;
        QString event;
    } cases[] = {
        {200, R"({"resCode":"000"})", {}, ""},
        {500, R"({"resCode":"000"})", {}, ""},
        {401, R"({"resCode":"000"})", AppError{"401", message("401"), "nil"}, "token-expire"},
        {401, "", AppError{"401", message("401"), "nil"}, "token-expire"},
        {200, "", AppError{"400", message("400"), "nil"}, "on-error-400"},
        {200, "[]", AppError{"400", message("400"), "nil"}, "on-error-400"},
        {200, R"({"resCode":0})", AppError{"400", message("400"), "nil"}, "on-error-400"},
        {200, "{\"errMessage\":\"\xff\"}", AppError{"400", message("400"), "nil"}, "on-error-400"},
        {200, "null", AppError{"400", message("400"), "null"}, "on-error-400"},
        {500, R"({"resCode":"500","errMessage":"x"})", AppError{"500", "x", R"({"resCode":"500","errMessage":"x"})"},
         "on-error-400"},
        {200, R"({"resCode":"912","resMessage":"m"})", AppError{"912", {}, R"({"resCode":"912","resMessage":"m"})"},
         ""},
        {200, R"({"resCode":"401","errMessage":"x"})", AppError{"401", "x", R"({"resCode":"401","errMessage":"x"})"},
         "token-expire"},
        {200, R"({"resMessage":"m"})", AppError{"400", {}, R"({"resMessage":"m"})"}, "on-error-400"},
    };
    for (const auto& test : cases) {
        backend().answer("/a", {.body = test.body, .status = test.status});
        send(backend().url() + "/a");
        const auto name = std::to_string(test.status) + " " + test.body.toStdString();
        EXPECT_EQ(status.toInt(), test.status) << name;
        EXPECT_EQ(body.has_value(), !test.error) << name;
        ASSERT_EQ(error.has_value(), test.error.has_value()) << name;
        if (error) {
            EXPECT_EQ(error->errorCode, test.error->errorCode) << name;
            EXPECT_EQ(error->errMessage, test.error->errMessage) << name;
            EXPECT_EQ(error->rawResponse, test.error->rawResponse) << name;
        }
        QStringList expected{"task", "complete", "callback"};
        if (!test.event.isEmpty()) expected.append(test.event);
        EXPECT_EQ(events, expected) << name;
    }
}

TEST_F(ServiceManagerTest, WithoutAnswer) {
    backend().answer("/slow", {.delay = 60});
    backend().answer("/cut", {.isCut = true});
    for (const auto* path : {"/slow", "/cut"}) {
        send(backend().url() + path);
        EXPECT_EQ(status, "400");
        EXPECT_EQ(error->errorCode, "400");
        EXPECT_EQ(error->errMessage, message("400"));
        EXPECT_FALSE(error->rawResponse->isEmpty());
        EXPECT_EQ(events.last(), "on-error-400");
    }
}

TEST_F(ServiceManagerTest, OnlyThePinnedServerGetsTheRequest) {
    const struct {
        const char* name;
        CertificateChain::Flaw flaw;
        std::optional<QString> pin; // the server's own, unless given
        bool isSent;
    } cases[] = {
        {"right chain", CertificateChain::None, {}, true},
        {"chain of two", CertificateChain::WithoutIntermediate, {}, false},
        {"expired", CertificateChain::Expired, {}, false},
        {"other host", CertificateChain::OtherHost, {}, false},
        {"other third key", CertificateChain::None, "ICAgICAgICAgICAgICAgICAgICAgICAgICAgICAgICA=", false},
        {"no pin", CertificateChain::None, "", false},
    };
    for (const auto& test : cases) {
        Backend server(test.flaw);
        server.serveKit();
        server.answer("/a", {.body = R"({"resCode":"000"})"});
        if (test.pin) Settings::shared().publicKeyPin = *test.pin;
        send(server.url() + "/a");
        EXPECT_EQ(body.has_value(), test.isSent) << test.name;
        EXPECT_EQ(server.requests().size(), test.isSent) << test.name;
        EXPECT_EQ(manager.isPinningFail, !test.isSent) << test.name;
        if (test.isSent) continue;
        EXPECT_EQ(error->errMessage, message("400") + " (SSL Pinning)") << test.name;
        EXPECT_EQ(events.last(), "ssl-pinning") << test.name;
    }
    backend().serveKit();
    send(backend().url() + "/a", true);
    EXPECT_EQ(events.last(), "ssl-pinning") << "no certificate is pinned";
}

// Another request's failed check doesn't turn a time-out into one.
TEST_F(ServiceManagerTest, EachRequestHasItsOwnVerdict) {
    Backend other(CertificateChain::WithoutIntermediate);
    backend().answer("/slow", {.delay = 60});
    QStringList messages;
    for (const auto& url : {backend().url() + "/slow", other.url() + "/a"})
        manager.callAPI({.url = URL(url), .timeoutInterval = url.endsWith("/slow") ? 0.5 : 5}, false,
                        [&](const auto&, const auto&, const auto& error) { messages.append(*error->errMessage); });
    ASSERT_TRUE(waitUntil([&] { return messages.size() == 2; }));
    EXPECT_EQ(messages, (QStringList{message("400") + " (SSL Pinning)", message("400")}));
}
