#include "Cores/Networking/API/Requests/Orvane.h"
#include "Cores/Networking/API/Requests/RequestQRPayBiometric.h"
#include "Cores/Networking/API/Requests/RequestQRPayVerify.h"
#include "Cores/Networking/API/Requests/RequestQRPaymentBankBiometric.h"
#include "Cores/Networking/API/Requests/RequestQRPaymentVerifyOtpBiometric.h"
#include "Cores/Networking/API/Requests/RequestQrCodeCheck.h"

#include <gtest/gtest.h>

namespace {

const RequestQRPay::Method points{.point = {.signedToken = "S", .issuer = "ZUVELAJOY", .value = 7}};
const RequestQRPaymentBank::Method bank{.subAccount = false,
                                        .bank = {.bankId = "B", .token = "T", .cardNumber = "C", .channelId = ""}};

}

TEST(RequestQRPay, SendsExactlyTheMembersOfItsForm) {
    const struct {
        QByteArray sent;
        const char* expected;
    } cases[] = {
        {JSON::encode(RequestQRPay{.auditNumber = "A", .amount = 5, .content = "", .qrInfo = "Q"}),
         R"({"auditNumber":"A","amount":5,"content":"","qrInfo":"Q"})"},
        {JSON::encode(RequestQRPay{.auditNumber = "A", .amount = 5, .content = "N", .qrInfo = "Q", .method = points}),
         R"({"auditNumber":"A","amount":5,"content":"N","qrInfo":"Q",)"
         R"("method":{"point":{"signedToken":"S","issuer":"ZUVELAJOY","value":7}}})"},
        {JSON::encode(
             RequestQRPaymentBank{.auditNumber = "A", .amount = 5, .content = "N", .qrInfo = "Q", .method = bank}),
         R"({"auditNumber":"A","amount":5,"content":"N","qrInfo":"Q",)"
         R"("method":{"subAccount":false,"bank":{"bankId":"B","token":"T","cardNumber":"C","channelId":""}}})"},
        {JSON::encode(RequestQRPaymentVerifyOtp{.auditNumber = "A",
                                                .amount = 5,
                                                .content = "N",
                                                .qrInfo = "Q",
                                                .method = {.subAccount = false,
                                                           .bank = {.bankId = "B",
                                                                    .token = "T",
                                                                    .cardNumber = "C",
                                                                    .channelId = "H",
                                                                    .transactionId = "",
                                                                    .rrn = "",
                                                                    .otp = "123456"}}}),
         R"({"auditNumber":"A","amount":5,"content":"N","qrInfo":"Q","method":{"subAccount":false,"bank":{"bankId":"B",)"
         R"("token":"T","cardNumber":"C","channelId":"H","transactionId":"","rrn":"","otp":"123456"}}})"},
        {JSON::encode(
             RequestQRPayBiometric{.auditNumber = "A", .amount = 5, .content = "N", .qrInfo = "Q", .authValue = "D:"}),
         R"({"auditNumber":"A","amount":5,"content":"N","qrInfo":"Q","authMode":"BIOMETRIC","authValue":"D:"})"},
        {JSON::encode(RequestQRPayBiometric{
             .auditNumber = "A", .amount = 5, .content = "N", .qrInfo = "Q", .authValue = "D:s", .method = points}),
         R"({"auditNumber":"A","amount":5,"content":"N","qrInfo":"Q","authMode":"BIOMETRIC","authValue":"D:s",)"
         R"("method":{"point":{"signedToken":"S","issuer":"ZUVELAJOY","value":7}}})"},
        {JSON::encode(RequestQRPaymentBankBiometric{
             .auditNumber = "A", .amount = 5, .content = "N", .qrInfo = "Q", .method = bank, .authValue = "D:s"}),
         R"({"auditNumber":"A","amount":5,"content":"N","qrInfo":"Q","method":{"subAccount":false,)"
         R"("bank":{"bankId":"B","token":"T","cardNumber":"C","channelId":""}},"authMode":"BIOMETRIC","authValue":"D:s"})"},
        {JSON::encode(RequestQRPayVerify{.authCode = "C", .authValue = ""}), R"({"authCode":"C","authValue":""})"},
        {JSON::encode(
             Orvane::RequestOrvaneTransfer{.auditNumber = "A", .amount = 5, .orderId = "O", .merchantId = "M"}),
         R"({"auditNumber":"A","amount":5,"orderId":"O","merchantId":"M"})"},
        {JSON::encode(Orvane::RequestOrvaneTransfer{.auditNumber = "A",
                                                    .amount = 5,
                                                    .orderId = "O",
                                                    .merchantId = "M",
                                                    .authMode = "BIOMETRIC",
                                                    .authValue = "D:s",
                                                    .method = points}),
         R"({"auditNumber":"A","amount":5,"orderId":"O","merchantId":"M","authMode":"BIOMETRIC","authValue":"D:s",)"
         R"("method":{"point":{"signedToken":"S","issuer":"ZUVELAJOY","value":7}}})"},
    };
    for (const auto& test : cases)
        EXPECT_EQ(test.sent, test.expected);
}
