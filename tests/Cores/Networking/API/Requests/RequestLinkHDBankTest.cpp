#include "Cores/Networking/API/Requests/RequestLinkHDBank.h"
#include "Cores/Networking/API/Requests/RequestListLinkBankCard.h"
#include "Cores/Networking/API/Responses/ResponseLinkHDBank.h"

#include <gtest/gtest.h>

TEST(RequestLinkHDBank, SendsExactlyItsMembers) {
    RequestLinkHDBank request{.bankId = "HDB",
                              .accountNumber = "123",
                              .holderName = "An",
                              .regNumber = "001",
                              .phoneNumber = "",
                              .issueDate = {},
                              .details = {"HDBank"}};
    const QByteArray start =
        R"({"bankId":"HDB","accountNumber":"123","holderName":"An","regNumber":"001","phoneNumber":"",)";
    const QByteArray details = R"("details":{"bankShortName":"HDBank"}})";
    EXPECT_EQ(JSON::encode(request), start + details);
    request.issueDate = "01/2020";
    EXPECT_EQ(JSON::encode(request), start + R"("issueDate":"01\/2020",)" + details);

    EXPECT_EQ(JSON::encode(RequestVerifyLinkBank{.cardId = "c", .bankId = "HDB", .otp = ""}),
              R"({"cardId":"c","bankId":"HDB","otp":""})");
    EXPECT_EQ(JSON::encode(RequestUnlinkBank{.cardId = "c", .bankId = "HDB"}), R"({"cardId":"c","bankId":"HDB"})");
}

TEST(ResponseLinkHDBank, NeedForAnOTPNeverCrossesTheWire) {
    auto answer = JSON::decode<ResponseLinkHDBank>(QByteArray(R"({"cardId":"c","withOtp":true})"));
    ASSERT_TRUE(answer);
    EXPECT_FALSE(answer->withOtp);
    answer->withOtp = true;
    EXPECT_EQ(JSON::encode(*answer), R"({"cardId":"c"})");
}
