#include "Cores/Networking/API/Responses/ResponseTransactionHistory.h"
#include "ZuvelaPay.h"

#include <gtest/gtest.h>

namespace {

const QByteArray required =
    R"({"traceId":"T1","fee":"0","resCode":"000","date":"","status":"FAIL","serviceCode":"CASHIN","type":"1","title":"t","amt":"5"})";

ResponseTransactionDetail transaction(const QByteArray& extra = {}) {
    auto text = required;
    if (!extra.isEmpty()) text.insert(1, extra + ",");
    return JSON::decode<ResponseTransactionDetail>(text).value();
}

}

TEST(ResponseTransactionDetail, ReadsAndWritesItsNineTexts) {
    EXPECT_EQ(JSON::encode(transaction()), required);
    for (const auto* text : {R"("bankData":{})", R"("detail":[{"name":"","type":"","value":"","order":1}])"}) {
        auto broken = required;
        broken.insert(1, QByteArray(text) + ",");
        EXPECT_FALSE(JSON::decode<ResponseTransactionDetail>(broken)) << text;
    }
}

TEST(ResponseTransactionDetail, StatusIsComparedExactly) {
    ZPay::shared()->primaryThemeColor = "112233";
    const struct {
        const char* status;
        StatusTransaction expected;
        const char* color;
    } cases[] = {
        {"SUCCESS", StatusTransaction::SUCCESS, "4DD077"}, {"FAIL", StatusTransaction::FAILED, "112233"},
        {"FAILED", StatusTransaction::PENDING, "FDB441"},  {"success", StatusTransaction::PENDING, "FDB441"},
        {"", StatusTransaction::PENDING, "FDB441"},
    };
    auto subject = transaction();
    for (const auto& test : cases) {
        subject.status = test.status;
        EXPECT_EQ(subject.statusTransaction(), test.expected) << test.status;
        EXPECT_EQ(subject.titleStatusColor(), test.color) << test.status;
    }
    ZPay::shared()->primaryThemeColor = ZuvelaPay().primaryThemeColor;
}
