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
    const QROrder order{.auditNumber = "A", .amount = 5, .content = "N", .qrInfo = "Q"};
    RequestQRPaymentVerifyOtp confirmation{order};
    confirmation.method.bank = {{.bankId = "B", .token = "T", .cardNumber = "C", .channelId = "H"}, "", "", "123456"};
    RequestQRPaymentBankBiometric fromBankByFaceId{{{order, bank}}};
    fromBankByFaceId.authValue = "D:s";
    const struct {
        QByteArray sent;
        const char* expected;
    } cases[] = {
        {JSON::encode(RequestQRPay{{.auditNumber = "A", .amount = 5, .content = "", .qrInfo = "Q"}}),
         R"({"auditNumber":"A","amount":5,"content":"","qrInfo":"Q"})"},
        {JSON::encode(RequestQRPay{order, points}),
         R"({"auditNumber":"A","amount":5,"content":"N","qrInfo":"Q",)"
         R"("method":{"point":{"signedToken":"S","issuer":"ZUVELAJOY","value":7}}})"},
        {JSON::encode(RequestQRPaymentBank{order, bank}),
         R"({"auditNumber":"A","amount":5,"content":"N","qrInfo":"Q",)"
         R"("method":{"subAccount":false,"bank":{"bankId":"B","token":"T","cardNumber":"C","channelId":""}}})"},
        {JSON::encode(confirmation),
         R"({"auditNumber":"A","amount":5,"content":"N","qrInfo":"Q","method":{"subAccount":false,"bank":{"bankId":"B",)"
         R"("token":"T","cardNumber":"C","channelId":"H","transactionId":"","rrn":"","otp":"123456"}}})"},
        {JSON::encode(RequestQRPayBiometric{order, "BIOMETRIC", "D:"}),
         R"({"auditNumber":"A","amount":5,"content":"N","qrInfo":"Q","authMode":"BIOMETRIC","authValue":"D:"})"},
        {JSON::encode(RequestQRPayBiometric{order, "BIOMETRIC", "D:s", points}),
         R"({"auditNumber":"A","amount":5,"content":"N","qrInfo":"Q","authMode":"BIOMETRIC","authValue":"D:s",)"
         R"("method":{"point":{"signedToken":"S","issuer":"ZUVELAJOY","value":7}}})"},
        {JSON::encode(fromBankByFaceId),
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
