#include "Cores/Networking/API/Responses/ResponseQrCodeParse.h"

#include <gtest/gtest.h>

TEST(ResponseQrCodeParse, KeepsWhatTheScreensAddOutOfJson) {
    const QByteArray text = R"({"merchantAccountInformation":{"merchantId":"M","GUID":"G"},"type":"1-STATIC"})";
    const auto code = JSON::decode<ResponseQrCodeParse>(R"({"qrInfo":"x","fee":5,"discount":"x",)" + text.mid(1));
    ASSERT_TRUE(code);
    EXPECT_EQ(code->qrInfo, "");
    EXPECT_EQ(code->fee + code->discount, 0);
    EXPECT_EQ(code->merchantAccountInfo->merchantID, "M");
    EXPECT_EQ(JSON::encode(*code), text);
}

TEST(ResponseQrCodeParse, TypesAndIssuersMatchExactly) {
    EXPECT_EQ(fromRawValue<QRCodeType>("2"), QRCodeType::TYPE2_BILLING);
    EXPECT_EQ(fromRawValue<QRCodeType>("TYPE1_STATIC"), std::nullopt);
    EXPECT_EQ(fromRawValue<IssuerType>("zuvelapay"), std::nullopt);
    EXPECT_EQ(rawValue(QRCodeType::TYPE4_GATEWAY), "4");
}

TEST(ResponseQrCodeParse, AmountIsDigitsOnly) {
    const std::pair<std::optional<QString>, qint64> cases[] = {
        {"15000", 15000}, {"+5", 5}, {"-5", -5}, {" 5", 0}, {"5.000", 0}, {"", 0}, {std::nullopt, 0},
    };
    ResponseQrCodeParse code;
    for (const auto& [text, amount] : cases) {
        code.transactionAmount = text;
        EXPECT_EQ(code.transactionAmountValue(), amount) << text.value_or("absent").toStdString();
    }
    code.transactionAmount = "100";
    code.discount = 30;
    EXPECT_EQ(code.total(), 70);
}

TEST(ResponseQrCodeParse, ExpiryKeepsTheClockTime) {
    ResponseQrCodeParse code;
    EXPECT_EQ(code.convertExpiredTime() + code.convertPaymentExpiredTime(), "");

    const std::pair<const char*, const char*> expiries[] = {
        {"2612311530", "31/12/2026 - 15:30"}, {"261231153", ""}, {"2613311530", ""}, {"", ""}};
    for (const auto& [text, shown] : expiries) {
        code.additional = {.expire = text};
        EXPECT_EQ(code.convertExpiredTime(), shown) << text;
    }
    const std::pair<const char*, const char*> labels[] = {{"20261231153045", "31/12/2026 - 15:30"},
                                                          {"202612311530", ""}};
    for (const auto& [text, shown] : labels) {
        code.additional = {.referenceLabel = text};
        EXPECT_EQ(code.convertPaymentExpiredTime(), shown) << text;
    }
}
