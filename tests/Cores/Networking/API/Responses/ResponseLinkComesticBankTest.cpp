#include "Cores/Networking/API/Responses/ResponseLinkComesticBank.h"
#include "Cores/Networking/API/Requests/RequestLinkComesticBank.h"
#include "Supports/Extensions/String+Encoding.h"
#include "ZuvelaPay.h"

#include <QRegularExpression>
#include <gtest/gtest.h>

TEST(RequestLinkComesticBank, SendsExactlyItsMembers) {
    const RequestLinkComesticBank request{.bankId = "VCB", .details = {"VCB"}};
    const RequestLinkComesticBank other{.details = {""}};
    EXPECT_TRUE(QRegularExpression("^[0-9A-F]{8}(-[0-9A-F]{4}){3}-[0-9A-F]{12}$").match(request.deviceId).hasMatch());
    EXPECT_NE(request.deviceId, other.deviceId);
    EXPECT_FALSE(request.auditNumber.isEmpty());
    EXPECT_EQ(JSON::encode(request),
              R"({"auditNumber":")" + request.auditNumber.toUtf8() + R"(","deviceId":")" + request.deviceId.toUtf8() +
                  R"(","transactionCode":"","cardNumber":"","cardIssueDate":"","cardName":"","bankId":"VCB",)"
                  R"("details":{"bankShortName":"VCB"}})");
}

TEST(ResponseLinkComesticBank, ChecksumCoversTheFormAndTheUser) {
    ResponseLinkComesticBank whole;
    whole.traceNumber = "trace;";
    whole.transactionId = "transaction;";
    whole.auditNumber = "audit;";
    whole.htmlForm = "form;";
    whole.bankId = "bank;";
    whole.channelId = "channel;";
    whole.redirectUrl = "url;";
    whole.cardNumber = "card;";
    whole.isFastPay = false;
    auto fast = whole;
    fast.isFastPay = true;
    ResponseLinkComesticBank bare;
    bare.traceNumber = "trace;";
    bare.bankId = "bank;";

    ResponseProfile profile;
    profile.userID = "user";
    const struct {
        ResponseLinkComesticBank answer;
        std::optional<ResponseProfile> profile;
        QString covered;
    } cases[] = {
        {whole, profile, "audit;bank;channel;form;falseurl;trace;transaction;user"},
        {fast, profile, "audit;bank;channel;form;trueurl;trace;transaction;user"},
        {bare, profile, "bank;trace;user"},
        {bare, {}, "bank;trace;"},
    };
    for (auto [answer, profile, covered] : cases) {
        ZPay::shared()->userProfile = profile;
        EXPECT_FALSE(answer.isValidCheckSum());
        answer.checkSum = sha256(covered);
        EXPECT_TRUE(answer.isValidCheckSum()) << covered.toStdString();
        answer.checkSum = answer.checkSum->toUpper();
        EXPECT_FALSE(answer.isValidCheckSum());
    }
    ZPay::shared()->userProfile = std::nullopt;
}
