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
