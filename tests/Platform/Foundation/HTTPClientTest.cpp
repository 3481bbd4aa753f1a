/*
 * Fetches pages from the test backend and checks status, data and error together: a 404 still
 * brings its body without an error, while a timeout or an unusable address gives 500 and an error
 * without data.
 */
#include "Platform/Foundation/HTTPClient.h"

#include "Support/BackendTest.h"

namespace {

class HTTPClientTest : public BackendTest {};

}

TEST_F(HTTPClientTest, GetTellsTheStatus) {
    backend().answer("/page", {.body = "<html>", .status = 404});
    backend().answer("/slow", {.delay = 60});
    const struct {
        QString url;
        int status;
        std::optional<QByteArray> data;
    } cases[] = {
        {backend().url() + "/page", 404, "<html>"},
        {backend().url() + "/slow", 500, {}},
        {"no address", 500, {}},
    };
    for (const auto& test : cases) {
        // Far below the delay of 60 set for /slow, so this case times out.
        HTTPClient::timeout = test.url.endsWith("/slow") ? 0.1 : 45;
        int status = 0;
        HTTPClient::get(URL(test.url), [&](int given, const auto& data, const auto& error) {
            status = given;
            EXPECT_EQ(data, test.data) << test.url.toStdString();
            EXPECT_EQ(error.has_value(), !test.data) << test.url.toStdString();
        });
        // status starts at 0 and becomes nonzero with the answer, which ends the wait.
        EXPECT_TRUE(waitUntil([&] { return status; }));
        EXPECT_EQ(status, test.status) << test.url.toStdString();
    }
    HTTPClient::timeout = 45;
}
