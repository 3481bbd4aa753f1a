#include "Cores/Networking/API/Requests/TopupNapas.h"
#include "Cores/Networking/API/Requests/TransferIBFT.h"
#include "Cores/Networking/API/Responses/BiometricInfo.h"
#include "Cores/Networking/API/Responses/ResponseForgotPasscode.h"
#include "Cores/Networking/API/Responses/ResponseGetContact.h"
#include "Cores/Networking/API/Responses/ResponseLogin.h"
#include "Cores/Networking/API/Responses/ResponseRegisterOTP.h"
#include "Cores/Networking/API/Responses/ResponseSearchPhone.h"
#include "Cores/Networking/API/Responses/ResponseTransactionFee.h"
#include "Cores/Networking/API/Responses/ResponseZPayTopupVerifyOTP.h"
#include "Cores/Networking/API/Responses/ResponseZPayTopupWithOTP.h"
#include "ZuvelaPay.h"

#include <gtest/gtest.h>

namespace {

// What the record keeps of a text: its own written form, or nothing when the text doesn't read.
template <class T> QByteArray kept(const char* text) {
    const auto record = JSON::decode<T>(QByteArray(text));
    return record ? JSON::encode(*record) : "";
}

}

TEST(Answers, KeepWhatTheBackEndNames) {
    const struct {
        QByteArray kept;
        const char* expected;
    } cases[] = {
        {kept<ResponseLogin>(R"({"access_token":"a","refresh_token":"r","session_state":"s","expires_in":300,)"
                             R"("not-before-policy":0,"sessionState":"x","notBeforePolicy":1})"),
         R"({"access_token":"a","refresh_token":"r","session_state":"s","expires_in":300,"not-before-policy":0})"},
        {kept<ResponseLogin>(R"({"minLock":"5"})"), ""},
        {kept<ResponseForgotPasscode>(R"({"minLock":0,"authMode":null})"), R"({"minLock":0})"},
        {kept<ResponseRegisterOTP>(
             R"({"tokenCode":"a","PhoneNumber":"b","TokenMask":"c","DateTimeExpire":"d","MaxAttempt":3})"),
         ""},
        {kept<ResponseSearchPhone>(R"({"userId":"u1"})"), R"({"userId":"u1"})"},
        {kept<ResponseSearchPhone>(R"({"walletId":"W1","fullName":"A"})"), ""},
        {kept<TransferIBFT::ReponseInquiry>(R"({"fullname":"A"})"), R"({"fullname":"A"})"},
        {kept<TransferIBFT::ReponseInquiry>(R"({"fullName":"A"})"), ""},
        {kept<ResponseZPayTopupWithOTP>(R"({"transactionId":"t"})"), R"({"transactionId":"t"})"},
        {kept<TopupNapas::ResponseZPayTopupWithOTP>(R"({"transactionId":"t"})"), ""},
        {kept<ResponseZPayTopupVerifyOTP>(R"({"transactionId":"t"})"), ""},
    };
    for (const auto& test : cases)
        EXPECT_EQ(test.kept, QByteArray(test.expected));
    EXPECT_EQ(JSON::decode<ResponseZPayTopupVerifyOTP>(QByteArray(R"({"traceNumber":"9"})"))->transactionId, "9");
}

// The device holds these texts from earlier versions.
TEST(Answers, StoredFormsReadBack) {
    const char* stored[] = {
        R"({"token":"t","id":"0901","deviceId":"d","isActived":true})",
        R"({"contactName":"An","ibft":{"bankInfo":{"bankId":"VCB","bankName":"V","bankShortName":"VCB","icon":"i",)"
        R"("binCode":"970436","isExpireDate":false},"bankCode":"970436","bankShortName":"VCB","cardNumber":"0123",)"
        R"("cardHolder":"AN","amount":50000,"fee":1100,"note":""}})",
    };
    EXPECT_EQ(kept<BiometricInfo>(stored[0]), stored[0]);
    EXPECT_EQ(kept<ResponseGetContact>(stored[1]), stored[1]);
    EXPECT_EQ(kept<BiometricInfo>(R"({"token":"t","id":"0901","deviceId":"d","isActived":1})"), "");
    EXPECT_EQ(kept<ResponseGetContact>(R"({"ibft":"x"})"), "");
    EXPECT_EQ(kept<ResponseGetContact>(R"({"ibft":null})"), "{}");
}

TEST(BiometricInfo, BelongsToOneUser) {
    const auto phone = std::exchange(ZPay::shared()->currentSessionPhone, "0901");
    EXPECT_TRUE((BiometricInfo{"t", "0901", "d", true}).enableBiometric());
    EXPECT_FALSE((BiometricInfo{"t", "0901", "d", false}).enableBiometric());
    EXPECT_FALSE((BiometricInfo{"t", "0902", "d", true}).enableBiometric());
    ZPay::shared()->currentSessionPhone = phone;
}

TEST(ResponseTransactionFee, TotalNeverOverflows) {
    EXPECT_EQ((ResponseTransactionFee{1100, 110}).total(), 1210);
    EXPECT_EQ((ResponseTransactionFee{std::numeric_limits<qint64>::max(), 1}).total(), std::nullopt);
}
