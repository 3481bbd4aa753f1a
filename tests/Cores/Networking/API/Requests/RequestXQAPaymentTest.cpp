#include "Cores/Networking/API/Requests/RequestXQAPaymentBankBiometric.h"
#include "Cores/Networking/API/Requests/RequestXQAPaymentBiometric.h"
#include "Cores/Networking/API/Requests/RequestZPayPaymentVerifyOTP.h"

#include <gtest/gtest.h>

TEST(RequestXQAPayment, SendsExactlyTheMembersOfItsForm) {
    const RequestXQAPaymentBank::Method bank{.subAccount = true,
                                             .bank = {.bankId = "B", .token = "", .cardNumber = "C", .channelId = "H"}};
    const XQAOrder order{"A", 5, "M", "O", {.bookingId = "K"}};
    RequestXQAPaymentBiometric byFaceId{{{order, {.subAccount = true}}}};
    byFaceId.authValue = "D:";
    RequestXQAPaymentBankBiometric fromBankByFaceId{{{order, bank}}};
    fromBankByFaceId.authValue = "D:s";
    RequestZPayPaymentVerifyOTP confirmation(order);
    confirmation.method = {
        .subAccount = true,
        .bank = {.bankId = "B", .token = "T", .cardNumber = "C", .transactionId = "", .rrn = "", .otp = "123456"}};
    const struct {
        QByteArray sent;
        const char* expected;
    } cases[] = {
        {JSON::encode(RequestXQAPaymentEwallet{{"A", 5, "M", "O", {}}, {.subAccount = false}}),
         R"({"auditNumber":"A","amount":5,"merchantId":"M","orderId":"O","details":{"bookingId":""},)"
         R"("method":{"subAccount":false}})"},
        {JSON::encode(RequestXQAPaymentBank{order, bank}),
         R"({"auditNumber":"A","amount":5,"merchantId":"M","orderId":"O","details":{"bookingId":"K"},)"
         R"("method":{"subAccount":true,"bank":{"bankId":"B","token":"","cardNumber":"C","channelId":"H"}}})"},
        {JSON::encode(byFaceId),
         R"({"auditNumber":"A","amount":5,"merchantId":"M","orderId":"O","details":{"bookingId":"K"},)"
         R"("method":{"subAccount":true},"authMode":"BIOMETRIC","authValue":"D:"})"},
        {JSON::encode(fromBankByFaceId),
         R"({"auditNumber":"A","amount":5,"merchantId":"M","orderId":"O","details":{"bookingId":"K"},)"
         R"("method":{"subAccount":true,"bank":{"bankId":"B","token":"","cardNumber":"C","channelId":"H"}},)"
         R"("authMode":"BIOMETRIC","authValue":"D:s"})"},
        {JSON::encode(confirmation),
         R"({"auditNumber":"A","amount":5,"merchantId":"M","orderId":"O","details":{"bookingId":"K","pnr":"AbcXyz"},)"
         R"("method":{"subAccount":true,"bank":{"bankId":"B","token":"T","cardNumber":"C","transactionId":"","rrn":"",)"
         R"("otp":"123456"}}})"},
    };
    for (const auto& test : cases)
        EXPECT_EQ(test.sent, test.expected);
}
