/*
 * Encodes merchant payment requests and compares the JSON with the exact text expected, for wallet
 * and bank payments, with and without an OTP or biometric proof. The optional parts are what
 * matters: an unset one must leave no key behind, while an empty string is still sent.
 */
#include "Cores/Networking/API/Requests/MerchantPayment.h"

#include <gtest/gtest.h>

using namespace MerchantPayment;

TEST(MerchantPayment, SendsExactlyTheMembersOfItsForm) {
    const RequestPaymentWithBank::Method bank{
        .bank = {.bankId = "B", .token = "T", .cardNumber = "C", .channelId = ""}};
    const Order order{.auditNumber = "A", .amount = 5, .orderId = "O"};
    RequestHDWithOTP otp{order, {{{"B", "T", "C", "H"}, "", "123456"}}};
    // Encoded before rrn is set, so the same request yields two cases: without the key here, and
    // with "rrn":"" once it holds an empty string.
    const auto withoutReference = JSON::encode(otp);
    otp.method.bank.rrn = "";
    RequestPaymentBiometric byFaceId{{{order}}};
    RequestPaymentBankBiometric fromBankByFaceId{{{order, {}, bank}}};
    // Only authValue is assigned; the "BIOMETRIC" in the expected texts comes from the request
    // types themselves.
    byFaceId.authValue = fromBankByFaceId.authValue = "D:s";

    const struct {
        QByteArray sent;
        const char* expected;
    } cases[] = {
        {JSON::encode(RequestPaymentWithEwallet{order}), R"({"auditNumber":"A","amount":5,"orderId":"O"})"},
        {JSON::encode(RequestPaymentWithEwallet{order, {{.note = "N"}}}),
         R"({"auditNumber":"A","amount":5,"orderId":"O","details":{"note":"N"}})"},
        {JSON::encode(RequestPaymentWithBank{order, {{.note = "N"}}, bank}),
         R"({"auditNumber":"A","amount":5,"orderId":"O","details":{"note":"N"},)"
         R"("method":{"bank":{"bankId":"B","token":"T","cardNumber":"C","channelId":""}}})"},
        {JSON::encode(byFaceId),
         R"({"auditNumber":"A","amount":5,"orderId":"O","authMode":"BIOMETRIC","authValue":"D:s"})"},
        {JSON::encode(fromBankByFaceId),
         R"({"auditNumber":"A","amount":5,"orderId":"O","method":{"bank":{"bankId":"B","token":"T","cardNumber":"C",)"
         R"("channelId":""}},"authMode":"BIOMETRIC","authValue":"D:s"})"},
        {withoutReference, R"({"auditNumber":"A","amount":5,"orderId":"O","method":{"bank":{"bankId":"B","token":"T",)"
                           R"("cardNumber":"C","channelId":"H","transactionId":"","otp":"123456"}}})"},
        {JSON::encode(otp), R"({"auditNumber":"A","amount":5,"orderId":"O","method":{"bank":{"bankId":"B","token":"T",)"
                            R"("cardNumber":"C","channelId":"H","transactionId":"","otp":"123456","rrn":""}}})"},
    };
    // Whole texts are compared, so the order of the keys counts too: moving a member in a request
    // type breaks a case even if the data stays the same.
    for (const auto& test : cases)
        EXPECT_EQ(test.sent, test.expected);
}
