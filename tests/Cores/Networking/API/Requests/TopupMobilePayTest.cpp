#include "Cores/Networking/API/Requests/TopupMobilePay.h"

#include <gtest/gtest.h>

using namespace TopupMobilePay;

TEST(TopupMobilePay, SendsExactlyTheMembersOfItsForm) {
    const Request wallet{
        .auditNumber = "1",
        .service = "TOPUP",
        .providerID = "A1",
        .topupPhone = "0900000000",
        .topupCode = "V50",
        .amount = 50000,
        .details = Request::Details{.topupAmount = 50000, .topupPackage = "50K", .topupProviderName = "Aero"},
        .method = {},
    };
    const Request::Bank card{.bankID = "HDB", .token = "t", .cardNumber = "9704xx1234", .channelID = "HDB"};

    auto faceID = wallet;
    faceID.authMode = "BIOMETRIC";
    faceID.authValue = "device:";
    auto bonus = wallet;
    bonus.method = {.subAccount = true};
    auto bank = wallet;
    bank.method = {.bank = card, .subAccount = false};
    auto otp = bank;
    otp.method->bank->transactionID = "";
    otp.method->bank->rrn = "";
    otp.method->bank->otp = "123456";
    auto noPack = wallet;
    noPack.topupCode.reset();
    noPack.amount.reset();
    noPack.details = {.topupAmount = {}, .topupPackage = {}, .topupProviderName = "Aero"};

    const QByteArray start = R"({"auditNumber":"1","service":"TOPUP","providerId":"A1","topupPhone":"0900000000",)";
    const QByteArray pack = start +
                            R"("topupCode":"V50","amount":50000,)"
                            R"("details":{"topupAmount":50000,"topupPackage":"50K","topupProviderName":"Aero"})";
    const QByteArray source = R"("bankId":"HDB","token":"t","cardNumber":"9704xx1234","channelId":"HDB")";
    const struct {
        Request request;
        QByteArray body;
    } cases[] = {
        {wallet, pack + "}"},
        {faceID, pack + R"(,"authMode":"BIOMETRIC","authValue":"device:"})"},
        {bonus, pack + R"(,"method":{"subAccount":true}})"},
        {bank, pack + R"(,"method":{"bank":{)" + source + R"(},"subAccount":false}})"},
        {otp, pack + R"(,"method":{"bank":{)" + source +
                  R"(,"transactionId":"","rrn":"","otp":"123456"},"subAccount":false}})"},
        {noPack, start + R"("details":{"topupProviderName":"Aero"}})"},
    };
    for (const auto& test : cases)
        EXPECT_EQ(JSON::encode(test.request), test.body);

    EXPECT_EQ(JSON::encode(Verify{"code", "hash"}), R"({"authCode":"code","authValue":"hash"})");
}
