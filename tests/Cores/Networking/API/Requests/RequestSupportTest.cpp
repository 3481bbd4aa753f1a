#include "Cores/Networking/API/Requests/RequestSupport.h"

#include <gtest/gtest.h>

using namespace RequestSupport;

TEST(RequestSupport, CreatesATicketWithWhatThereIs) {
    RequestSupport::RequestCreateTicket request{.topic = "T", .issue = {}, .description = "D", .images = {}, .details = {}};
    EXPECT_EQ(JSON::encode(request), R"({"topic":"T","description":"D"})");

    request.issue = "I";
    request.images = {{.base64 = "AA==", .name = "1", .extra = {}, .extensions = "jpeg"}};
    request.details = {.amount = "",
                       .traceNumber = "",
                       .serviceCode = "OTHER",
                       .title = "",
                       .transDate = "",
                       .source = "",
                       .transMessage = ""};
    EXPECT_EQ(
        JSON::encode(request),
        R"({"topic":"T","issue":"I","description":"D","images":[{"base64":"AA==","name":"1","extension":"jpeg"}],)"
        R"("details":{"amount":"","traceNumber":"","serviceCode":"OTHER","title":"","transDate":"","source":"",)"
        R"("transMessage":""}})");
}

TEST(RequestSupport, ShowsStatusAndDate) {
    SupportTicket ticket;
    const struct {
        const char* status;
        const char* text;
        const char* color;
    } cases[] = {
        {"PROCESSING", "Đang xử lý", "#fdb913"},
        {"DONE", "Đã xử lý", "#3db766"},
        {"done", "Chờ xử lý", "#cacaca"},
        {"", "Chờ xử lý", "#cacaca"},
    };
    for (const auto& test : cases) {
        ticket.status = test.status;
        EXPECT_EQ(ticket.statusText(), test.text) << test.status;
        EXPECT_EQ(ticket.statusBackgournd().color().name(), test.color) << test.status;
    }
    ticket.createdDate = "05/03/2024 14:07:09";
    EXPECT_EQ(ticket.createDateFormatted(), "14:07 - 05/03/2024");
    EXPECT_EQ((Messages{.type = "R", .message = "", .createdAt = "2024-03-05T14:07:09"}).createDateFormatted(),
              "2024-03-05T14:07:09");
}
