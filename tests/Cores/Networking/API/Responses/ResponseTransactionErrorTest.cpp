#include "Cores/Networking/API/Responses/ResponseTransactionError.h"
#include "Cores/Networking/API/Responses/ResponsePasscodeThenOtpError.h"

#include <gtest/gtest.h>

using Refusal = ResponseTransactionError::APIResponse<ResponseTransactionError::Data>;

TEST(ResponseTransactionError, OnlyCodeAndMessageAreNeeded) {
    const struct {
        const char* text;
        bool reads;
        bool hasData;
    } cases[] = {
        {R"({"resCode":"059","resMessage":"x","resData":{"traceNumber":"T","auditNumber":"A","transactionId":"X"}})",
         true, true},
        {R"({"resCode":"059","resMessage":"x","errMessage":5,"resData":{"traceNumber":"T"}})", true, false},
        {R"({"resCode":"059","resMessage":"x","resData":"T"})", true, false},
        {R"({"resCode":"059"})", false, false},
        {R"({"resCode":59,"resMessage":"x"})", false, false},
    };
    for (const auto& test : cases) {
        const auto refusal = JSON::decode<Refusal>(QByteArray(test.text));
        EXPECT_EQ(refusal.has_value(), test.reads) << test.text;
        EXPECT_EQ(refusal && refusal->resData, test.hasData) << test.text;
    }
}

TEST(ResponsePasscodeThenOtpError, ReadsTheBanksReferences) {
    const auto error = JSON::decode<ResponsePasscodeThenOtpError>(
        QByteArray(R"({"resCode":"100","resData":{"bankId":"HDB","channelId":"C1","rrn":"R1"}})"));
    ASSERT_TRUE(error && error->resData);
    EXPECT_EQ(error->resData->bankID, "HDB");
    EXPECT_EQ(error->resData->channelID, "C1");
    EXPECT_EQ(error->resData->transactionId, std::nullopt);
    EXPECT_FALSE(JSON::decode<ResponsePasscodeThenOtpError>(QByteArray(R"({"resCode":100})")));
}
