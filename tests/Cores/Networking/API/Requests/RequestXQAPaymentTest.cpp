#include "Cores/Networking/API/Requests/RequestXQAPaymentBankBiometric.h"
#include "Cores/Networking/API/Requests/RequestXQAPaymentBiometric.h"
#include "Cores/Networking/API/Requests/RequestZPayPaymentVerifyOTP.h"

#include <gtest/gtest.h>

TEST(RequestXQAPayment, SendsExactlyTheMembersOfItsForm) {
    const RequestXQAPaymentBank::Method bank{.subAccount = true,
                                             .bank = {.bankId = "B", .token = "", .cardNumber = "C", .channelId = "H"}};
    const struct {
        QByteArray sent;
        const char* expected;
    } cases[] = {
        {JSON::encode(RequestXQAPaymentEwallet{.auditNumber = "A",
                                               .amount = 5,
                                               .merchantID = "M",
                                               .orderId = "O",
                                               .details = {.bookingId = ""},
                                               .method = {.subAccount = false}}),
         R"({"auditNumber":"A","amount":5,"merchantId":"M","orderId":"O","details":{"bookingId":""},)"
         R"("method":{"subAccount":false}})"},
        {JSON::encode(RequestXQAPaymentBank{.auditNumber = "A",
                                            .amount = 5,
                                            .merchantID = "M",
                                            .orderId = "O",
                                            .details = {.bookingId = "K"},
                                            .method = bank}),
         R"({"auditNumber":"A","amount":5,"merchantId":"M","orderId":"O","details":{"bookingId":"K"},)"
         R"("method":{"subAccount":true,"bank":{"bankId":"B","token":"","cardNumber":"C","channelId":"H"}}})"},
        {JSON::encode(RequestXQAPaymentBiometric{.auditNumber = "A",
                                                 .amount = 5,
                                                 .merchantID = "M",
                                                 .orderId = "O",
                                                 .details = {.bookingId = "K"},
                                                 .method = {.subAccount = true},
                                                 .authValue = "D:"}),
         R"({"auditNumber":"A","amount":5,"merchantId":"M","orderId":"O","details":{"bookingId":"K"},)"
         R"("method":{"subAccount":true},"authMode":"BIOMETRIC","authValue":"D:"})"},
        {JSON::encode(RequestXQAPaymentBankBiometric{.auditNumber = "A",
                                                     .amount = 5,
                                                     .merchantID = "M",
                                                     .orderId = "O",
                                                     .details = {.bookingId = "K"},
                                                     .method = bank,
                                                     .authValue = "D:s"}),
         R"({"auditNumber":"A","amount":5,"merchantId":"M","orderId":"O","details":{"bookingId":"K"},)"
         R"("method":{"subAccount":true,"bank":{"bankId":"B","token":"","cardNumber":"C","channelId":"H"}},)"
         R"("authMode":"BIOMETRIC","authValue":"D:s"})"},
        {JSON::encode(RequestZPayPaymentVerifyOTP{.auditNumber = "A",
                                                  .amount = 5,
                                                  .merchantID = "M",
                                                  .orderId = "O",
                                                  .details = {.bookingId = "K"},
                                                  .method = {.subAccount = true,
                                                             .bank = {.bankId = "B",
                                                                      .token = "T",
                                                                      .cardNumber = "C",
                                                                      .transactionId = "",
                                                                      .rrn = "",
                                                                      .otp = "123456"}}}),
         R"({"auditNumber":"A","amount":5,"merchantId":"M","orderId":"O","details":{"bookingId":"K","pnr":"AbcXyz"},)"
         R"("method":{"subAccount":true,"bank":{"bankId":"B","token":"T","cardNumber":"C","transactionId":"","rrn":"",)"
         R"("otp":"123456"}}})"},
    };
    for (const auto& test : cases)
        EXPECT_EQ(test.sent, test.expected);
}
