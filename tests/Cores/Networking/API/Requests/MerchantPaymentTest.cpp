#include "Cores/Networking/API/Requests/MerchantPayment.h"

#include <gtest/gtest.h>

using namespace MerchantPayment;

TEST(MerchantPayment, SendsExactlyTheMembersOfItsForm) {
    const RequestPaymentWithBank::Method bank{
        .bank = {.bankId = "B", .token = "T", .cardNumber = "C", .channelId = ""}};
    RequestHDWithOTP otp{.auditNumber = "A",
                         .amount = 5,
                         .orderId = "O",
                         .method = {.bank = {.bankId = "B",
                                             .token = "T",
                                             .cardNumber = "C",
                                             .channelId = "H",
                                             .transactionId = "",
                                             .otp = "123456"}}};
    const auto withoutReference = JSON::encode(otp);
    otp.method.bank.rrn = "";

    const struct {
        QByteArray sent;
        const char* expected;
    } cases[] = {
        {JSON::encode(RequestPaymentWithEwallet{.auditNumber = "A", .amount = 5, .orderId = "O"}),
         R"({"auditNumber":"A","amount":5,"orderId":"O"})"},
        {JSON::encode(
             RequestPaymentWithEwallet{.auditNumber = "A", .amount = 5, .orderId = "O", .details = {{.note = "N"}}}),
         R"({"auditNumber":"A","amount":5,"orderId":"O","details":{"note":"N"}})"},
        {JSON::encode(RequestPaymentWithBank{
             .auditNumber = "A", .amount = 5, .orderId = "O", .details = {{.note = "N"}}, .method = bank}),
         R"({"auditNumber":"A","amount":5,"orderId":"O","details":{"note":"N"},)"
         R"("method":{"bank":{"bankId":"B","token":"T","cardNumber":"C","channelId":""}}})"},
        {JSON::encode(RequestPaymentBiometric{.auditNumber = "A", .amount = 5, .orderId = "O", .authValue = "D:s"}),
         R"({"auditNumber":"A","amount":5,"orderId":"O","authMode":"BIOMETRIC","authValue":"D:s"})"},
        {JSON::encode(RequestPaymentBankBiometric{
             .auditNumber = "A", .amount = 5, .orderId = "O", .method = bank, .authValue = "D:s"}),
         R"({"auditNumber":"A","amount":5,"orderId":"O","method":{"bank":{"bankId":"B","token":"T","cardNumber":"C",)"
         R"("channelId":""}},"authMode":"BIOMETRIC","authValue":"D:s"})"},
        {withoutReference, R"({"auditNumber":"A","amount":5,"orderId":"O","method":{"bank":{"bankId":"B","token":"T",)"
                           R"("cardNumber":"C","channelId":"H","transactionId":"","otp":"123456"}}})"},
        {JSON::encode(otp), R"({"auditNumber":"A","amount":5,"orderId":"O","method":{"bank":{"bankId":"B","token":"T",)"
                            R"("cardNumber":"C","channelId":"H","transactionId":"","otp":"123456","rrn":""}}})"},
    };
    for (const auto& test : cases)
        EXPECT_EQ(test.sent, test.expected);
}
