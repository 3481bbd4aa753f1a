/*
 * Builds one wallet bill payment, derives the biometric, bonus wallet, bank and OTP variants from
 * copies of it, and compares the JSON of each with text joined from shared pieces. A variant
 * therefore shows just what its own members add to the body.
 */
#include "Cores/Networking/API/Requests/RequestBillPay.h"

#include <gtest/gtest.h>

TEST(RequestBillPay, SendsExactlyTheMembersOfItsForm) {
    // customerAddress is unset and must not appear in the JSON, not even as null.
    const RequestBillPay::Details details{
        .customerCode = "C1",
        .customerName = "An",
        .customerAddress = {},
        .period = "01/2026",
        .periodDate = "15/01/2026",
        .provider = "Power",
        .packageID = "P3",
        .packageNumberOfMonth = 3,
        .packageDescription = "3+1",
    };
    // The empty content is sent as "", whereas the empty method leaves out its key.
    const RequestBillPay wallet{.auditNumber = "1",
                                .amount = 50000,
                                .orderId = "O1",
                                .service = "BILL",
                                .content = "",
                                .details = details,
                                .method = {}};
    const RequestBillPay::Method::Bank card{
        .bankId = "HDB", .channelId = "HDB", .token = "t", .cardNumber = "9704xx1234"};

    auto faceID = wallet;
    faceID.authMode = "BIOMETRIC";
    faceID.authValue = "device:";
    auto bonus = wallet;
    bonus.method = {.subAccount = true};
    auto bank = wallet;
    // subAccount is set to false rather than left unset, so it appears in the body next to the
    // bank.
    bank.method = {.bank = card, .subAccount = false};
    // Copied from bank, whose method and card are filled in, because the next lines reach through
    // both without a check.
    auto otp = bank;
    otp.method->bank->transactionId = "";
    otp.method->bank->rrn = "";
    otp.method->bank->otp = "123456";

    // Ends inside the open object, after a comma, so a case can put the authMode keys before the
    // details; each case adds the closing brace itself.
    const QByteArray start = R"({"auditNumber":"1","amount":50000,"orderId":"O1","service":"BILL","content":"",)";
    // The encoder writes a slash as \/, so the dates have to be escaped here as well.
    const QByteArray customer =
        R"("details":{"customerCode":"C1","customerName":"An","period":"01\/2026","periodDate":"15\/01\/2026",)"
        R"("provider":"Power","packageId":"P3","packageNumberOfMonth":3,"packageDescription":"3+1"})";
    const QByteArray source = R"("bankId":"HDB","channelId":"HDB","token":"t","cardNumber":"9704xx1234")";
    const struct {
        RequestBillPay request;
        QByteArray body;
    } cases[] = {
        {wallet, start + customer + "}"},
        {faceID, start + R"("authMode":"BIOMETRIC","authValue":"device:",)" + customer + "}"},
        {bonus, start + customer + R"(,"method":{"subAccount":true}})"},
        {bank, start + customer + R"(,"method":{"bank":{)" + source + R"(},"subAccount":false}})"},
        {otp, start + customer + R"(,"method":{"bank":{)" + source +
                  R"(,"transactionId":"","rrn":"","otp":"123456"},"subAccount":false}})"},
    };
    for (const auto& test : cases)
        EXPECT_EQ(JSON::encode(test.request), test.body);

    EXPECT_EQ(JSON::encode(RequestBillPayVerify{"code", "hash"}), R"({"authCode":"code","authValue":"hash"})");
}
