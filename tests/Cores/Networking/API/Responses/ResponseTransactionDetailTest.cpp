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
        const char* title;
        const char* cell;
    } cases[] = {
        {"SUCCESS", StatusTransaction::SUCCESS, "4DD077", "Giao dịch thành công", "Thành công"},
        {"FAIL", StatusTransaction::FAILED, "112233", "Giao dịch thất bại", "Thất bại"},
        {"FAILED", StatusTransaction::PENDING, "FDB441", "Giao dịch đang được xử lý", "Đang xử lý"},
        {"success", StatusTransaction::PENDING, "FDB441", "Giao dịch đang được xử lý", "Đang xử lý"},
        {"", StatusTransaction::PENDING, "FDB441", "Giao dịch đang được xử lý", "Đang xử lý"},
    };
    auto subject = transaction();
    for (const auto& test : cases) {
        subject.status = test.status;
        EXPECT_EQ(subject.statusTransaction(), test.expected) << test.status;
        EXPECT_EQ(subject.titleStatusColor(), test.color) << test.status;
        EXPECT_EQ(subject.titleMessage(), test.title) << test.status;
        EXPECT_EQ(subject.cellStatusMessage(), test.cell) << test.status;
    }
    ZPay::shared()->primaryThemeColor = ZuvelaPay().primaryThemeColor;
}

TEST(ResponseTransactionDetail, ShowsMonthFeeAndSource) {
    auto subject = transaction();
    const std::pair<const char*, const char*> months[] = {
        {"09h30 - 01/02/2024", "02/2024"}, {"09H30 - 01/02/2024", "02/2024"}, {"09:30 01/02/2024", ""}, {"", ""}};
    for (const auto& [date, month] : months) {
        subject.date = date;
        EXPECT_EQ(subject.month(), month) << date;
    }
    const std::pair<const char*, const char*> fees[] = {
        {"0\u00A0₫", "Miễn phí"}, {"0 ₫", "0 ₫"}, {"0", "0"}, {"1.100\u00A0₫", "1.100\u00A0₫"}};
    for (const auto& [received, shown] : fees) {
        subject.apiFee = received;
        EXPECT_EQ(subject.fee(), shown);
    }
    EXPECT_EQ(subject.source(), "");
    subject.apiSource = " ";
    EXPECT_EQ(subject.source(), "");
    subject.apiSource = "  ";
    EXPECT_EQ(subject.source(), "  ");
}
