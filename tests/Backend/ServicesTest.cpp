#include "Cores/Networking/API/Requests/MerchantPayment.h"
#include "Cores/Networking/API/Requests/RequestBiometricRegisterAuth.h"
#include "Cores/Networking/API/Requests/RequestConfirmPasscode.h"
#include "Cores/Networking/API/Requests/RequestListLinkBankCard.h"
#include "Cores/Networking/API/Requests/RequestQRPayBiometric.h"
#include "Cores/Networking/API/Requests/RequestTransactionDetail.h"
#include "Cores/Networking/API/Responses/ResponseBiometricRegisterAuth.h"
#include "Cores/Networking/API/Responses/ResponseConfirmPasscodeTransaction.h"
#include "Cores/Networking/API/Responses/ResponseLinkComesticBank.h"
#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"
#include "Cores/Networking/API/Responses/ResponseXQAPayment.h"
#include "Cores/Networking/API/Responses/ResponseZPayTopupVerifyOTP.h"
#include "Cores/Networking/ApiService.h"
#include "Support/BackendTest.h"
#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/Extensions/JsonUtils.h"
#include "Supports/Extensions/String+Encoding.h"

namespace {

// The stand-in back end plays its part in whole flows; the screens' tests build on that.
class ServicesTest : public BackendTest {
protected:
    // The answer's data, also of a refusal.
    template <class Data> std::optional<Data> call(const ApiService& service) {
        QString body;
        const ApiService::Callback callback = [&](const auto& text, const auto& error) {
            body = text.value_or(error ? error->rawResponse.value_or("") : "");
            code = error ? error->errorCode : "000";
        };
        service.method() == "GET" ? service.request(callback) : service.requestRawBody(callback);
        EXPECT_TRUE(waitUntil([&] { return !body.isEmpty(); }));
        return responseWith<Data>(body);
    }
    qint64 balance() { return call<ResponseAccountBalance>(ApiService::BALANCE())->balance; }
    QString payWith(const QString& bankID) {
        MerchantPayment::RequestPaymentWithBank request{.amount = 50000};
        request.method.bank.bankId = bankID;
        return call<ResponseXQAPayment>(ApiService::MERCHANT_PAYMENT_WITH_BANK(request))->authCode;
    }
    ApiService confirm(const QString& authCode, const QString& pin = "123456") const {
        return ApiService::CONFIRM_PASSCODE_TRANSACTION(
            RequestConfirmPasscodeTransaction{authCode, sha256(pin + "0901234567")});
    }

    QString code;
};

}

using BaseAPIResponse::ResponseConfirmPasscodeTransaction;

TEST_F(ServicesTest, TheWalletPaysWithThePin) {
    const auto before = balance();
    const auto first = call<ResponseXQAPayment>(
        ApiService::MERCHANT_PAYMENT_WITH_EWALLET(MerchantPayment::RequestPaymentWithEwallet{.amount = 50000}));
    ASSERT_TRUE(first);
    call<ResponseConfirmPasscodeTransaction>(confirm(first->authCode, "000000"));
    EXPECT_EQ(code, "910");
    EXPECT_EQ(balance(), before);
    const auto paid = call<ResponseConfirmPasscodeTransaction>(confirm(first->authCode));
    ASSERT_TRUE(paid);
    EXPECT_EQ(balance(), before - 50000);
    const auto detail = call<ResponseTransactionDetail>(
        ApiService::TransactionDetails(RequestTransactionDetail{paid->traceNumber.value_or("")}));
    EXPECT_EQ(detail->amt, "50.000\u00a0₫");
    EXPECT_EQ(detail->statusTransaction(), StatusTransaction::SUCCESS);
}

TEST_F(ServicesTest, ThePartnerBankAsksForAnOtp) {
    const auto asked = call<ResponseConfirmPasscodeTransaction>(confirm(payWith("HDB")));
    EXPECT_EQ(code, "100");
    ASSERT_TRUE(asked && asked->rrn);
    MerchantPayment::RequestHDWithOTP request{.amount = 50000};
    request.method.bank = {.bankId = "HDB", .transactionId = asked->transactionId, .otp = "000000"};
    call<ResponseZPayTopupVerifyOTP>(ApiService::MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP(request));
    EXPECT_EQ(code, "220");
    request.method.bank.otp = "123456";
    EXPECT_TRUE(call<ResponseZPayTopupVerifyOTP>(ApiService::MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP(request)));
}

TEST_F(ServicesTest, OtherBanksHaveAPage) {
    ZPay::shared()->userProfile = call<ResponseProfile>(ApiService::PROFILE());
    const auto page = call<ResponseLinkComesticBank>(confirm(payWith("APB")));
    ASSERT_TRUE(page && page->htmlForm);
    EXPECT_TRUE(page->isValidCheckSum());
    EXPECT_TRUE(page->htmlForm->contains(backend().url() + "/bank/page"));
    ZPay::shared()->userProfile = std::nullopt;
}

TEST_F(ServicesTest, TheDeviceKeyStandsInForThePin) {
    const auto device = EncryptUtils::getDeviceID();
    const auto asked = call<ResponseBiometricRegisterAuth>(
        ApiService::BiometricRegisterAuth(RequestBiometricRegisterAuth{device, EncryptUtils::getPublicKey(), true}));
    EXPECT_EQ(code, "100");
    ASSERT_TRUE(asked && asked->authCode);
    const auto verified = call<ResponseBiometricVerify>(
        ApiService::BiometricVerify(RequestBiometricVerify{*asked->authCode, sha256(QString("1234560901234567"))}));
    ASSERT_TRUE(verified && verified->token);
    const auto token = decryptedWithRSAPemToBase64(*verified->token);
    call<bool>(ApiService::BiometricActive(RequestBiometricActive{device, token.value_or("")}));
    EXPECT_EQ(code, "000");

    const auto before = balance();
    const QString id = "0f8fad5b-d9cb-469f-a165-70867728950e";
    RequestQRPayBiometric request{.amount = 20000, .authValue = device + ":"};
    call<ResponseConfirmPasscodeTransaction>(ApiService::BiometricQR(request, id));
    EXPECT_EQ(code, "999") << "unsigned";
    request.authValue += EncryptUtils::signature(id + *ZPay::shared()->TENANT_ID).value_or("");
    EXPECT_TRUE(call<ResponseConfirmPasscodeTransaction>(ApiService::BiometricQR(request, id)));
    EXPECT_EQ(balance(), before - 20000);
}

TEST_F(ServicesTest, UnlinkedCardsAreGone) {
    const auto cards = [&] {
        return call<BaseAPIResponse::ResponseLinkBank>(
            ApiService::GET_LIST_LINK_BANK_CARD(RequestListLinkBankCard{"0", "100"}));
    };
    const auto before = cards();
    ASSERT_EQ(before->cardList.size(), 3);
    for (const auto& card : before->cardList) {
        EXPECT_TRUE(call<ResponseProfile>(ApiService::PROFILE())->linkBank);
        call<qint64>(ApiService::UnlinkBank(RequestUnlinkBank{card.id, card.bankID}));
    }
    EXPECT_FALSE(call<ResponseProfile>(ApiService::PROFILE())->linkBank);
    EXPECT_FALSE(cards());
    EXPECT_EQ(code, "906");
}
