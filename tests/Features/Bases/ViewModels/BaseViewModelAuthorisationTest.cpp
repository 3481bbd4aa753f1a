#include "Cores/Networking/API/Responses/ResponseConfirmPasscodeTransaction.h"
#include "Cores/Networking/API/Responses/ResponseLinkComesticBank.h"
#include "Cores/Networking/API/Responses/ResponseXQAPayment.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Devices/Reachability.h"
#include "Support/ViewModelTest.h"
#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Texts/String+Texts.h"

#include <QDir>

namespace {

using Transaction = std::shared_ptr<BaseAPIResponse::ResponseConfirmPasscodeTransaction>;

// What a payment's answer leads to.
QString next(const std::any& value) {
    if (const auto* transaction = std::any_cast<Transaction>(&value)) return (*transaction)->withOtp ? "OTP" : "done";
    if (std::any_cast<ResponseLinkComesticBank>(&value)) return "page";
    return outcome(value);
}

class AuthorisationTest : public ViewModelTest {
protected:
    // The last answer, and its error in brackets.
    QString confirm(const QString& authCode) {
        return ended([&] {
            model->confirmTransactionPasscode(authCode, [&](const std::any& value, const auto& error) {
                answer = value;
                outcomes.append(next(value) + (error ? '(' + error->errorCode + ')' : ""));
            });
        });
    }
    QString authCode(const MerchantPayment::RequestPaymentWithBank& request) {
        QString code;
        ApiService::MERCHANT_PAYMENT_WITH_BANK(request).requestRawBody(
            dataFor<ResponseXQAPayment>([&](const auto& payment, const auto&) { code = payment->authCode; }));
        EXPECT_TRUE(waitUntil([&] { return !code.isEmpty(); }));
        return code;
    }

    // --- Face ID
    QString registration;
    QString registered() {
        return ended([&] {
            model->calApiRegisterFaceId(true, [&](const auto& authCode, const auto& message) {
                registration = authCode.value_or("");
                done(authCode.has_value(), message);
            });
        });
    }
    QString verified() {
        return ended([&] {
            model->calllApiVerifyFaceId(registration, [&](bool isDone, const auto& message, bool mayRetry) {
                outcomes.append(outcome(isDone, message) + (mayRetry ? " again" : ""));
            });
        });
    }
    QString switched(bool on) {
        return ended([&] { model->calllApiActiveFaceId(on, done); });
    }
    bool hasToken() { return keychain.string(Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN()).has_value(); }

    KeychainServices& keychain = GlobalServices::keychainServices();
    const std::shared_ptr<BaseViewModel> model = std::make_shared<BaseViewModel>();
    const QString generic = String::da_co_loi_xay_ra_vui_long_thu_lai_sau();
    std::any answer;
};

}

TEST_F(AuthorisationTest, APaymentIsConfirmedAndItsBankHasItsSay) {
    MerchantPayment::RequestPaymentWithBank request{.amount = 50000};
    for (const auto& [bank, end] :
         {std::pair("BIDV", "done"), std::pair("HDB", "OTP(100)"), std::pair("APB", "page")}) {
        request.method.bank.bankId = bank;
        const auto code = authCode(request);
        model->validatePin("000000");
        EXPECT_EQ(confirm(code), "nothing(910)");
        model->validatePin("123456");
        EXPECT_EQ(confirm(code), end);
        if (QString(bank) != "HDB") continue;
        for (const auto& [otp, end] : {std::pair("000000", "220"), std::pair("123456", "value")})
            EXPECT_EQ(ended([&] { model->confirmPaymentHDOtp(request, answer, otp, done); }), end);
    }
}

TEST_F(AuthorisationTest, AnswersGoByTheirContent) {
    struct Case {
        QString code;
        QString data;
        QString byPin;
        QString byFaceId;
    };
    const Case cases[]{
        {"000", R"({"transactionId":"T","traceNumber":"1","bankId":"APB"})", "done", "done"},
        {"000", R"({"transactionId":"T","traceNumber":"1","bankId":"APB","htmlForm":""})", "done", "done"},
        {"000", R"({"transactionId":"T","traceNumber":"1","bankId":"APB","htmlForm":"<p>"})", "page", "page"},
        {"000", R"({"traceNumber":"1","bankId":"APB"})", "page", "page"},
        {"000", R"({"transactionId":"T","rrn":""})", "done", "done"},
        {"000", R"({"transactionId":"T","rrn":"R"})", "OTP", "OTP"},
        {"000", R"({"rrn":"R"})", "nothing(400)", "400"},
        {"100", R"({"transactionId":"T"})", "OTP(100)", "OTP"},
        {"910", R"({"transactionId":"T"})", "OTP(910)", "OTP"},
        {"912", R"({"transactionId":"T","rrn":"R"})", "done(912)", "OTP"},
        {"912", R"({"traceNumber":"1","bankId":"APB","htmlForm":"<p>"})", "page(912)", "page"},
        {"912", "null", "nothing(912)", "912"},
    };
    for (const auto& [code, data, byPin, byFaceId] : cases) {
        const auto body = QString(R"({"resCode":"%1","resData":%2})").arg(code, data);
        backend().answer("CONFIRM_PASSCODE_TRANSACTION", {.body = body.toUtf8()});
        EXPECT_EQ(confirm("CONFIRM_PASSCODE_TRANSACTION-1"), byPin) << body.toStdString();
        const bool isRefused = code != "000";
        const auto refusal = isRefused ? std::optional(AppError{code, {}, body}) : std::nullopt;
        const auto value = BaseViewModel::parseFaceIdRespone(isRefused ? std::nullopt : std::optional(body), refusal);
        EXPECT_EQ(next(value), byFaceId) << body.toStdString();
    }
    EXPECT_FALSE(BaseViewModel::parseFaceIdRespone({}, {}).has_value());
    Reachability::provider = [] { return false; };
    EXPECT_EQ(confirm("CONFIRM_PASSCODE_TRANSACTION-1"), "nothing");
}

TEST_F(AuthorisationTest, FaceIdIsSwitchedOnAndOff) {
    model->validatePin("123456");
    EXPECT_EQ(registered(), "value");
    EXPECT_EQ(verified(), "value");
    EXPECT_EQ(switched(true), "value");
    const auto info = keychain.biometricInfo();
    ASSERT_TRUE(info);
    EXPECT_EQ(info->id, "0901234567");

    Reachability::provider = [] { return false; };
    EXPECT_EQ(switched(false), generic);
    EXPECT_TRUE(keychain.biometricInfo()) << "the server must hear of it first";
    Reachability::provider = [] { return true; };

    preferences.setString(PreferencesKey::BIOMETRIC_PHONE, "0901234567");
    EXPECT_EQ(switched(false), "value");
    EXPECT_EQ(request("BiometricDeactive"), request("BiometricActive"));
    EXPECT_FALSE(keychain.biometricInfo() || kit->biometricInfo || !EncryptUtils::getPrivateKey().isEmpty());
    EXPECT_EQ(preferences.getString(PreferencesKey::BIOMETRIC_PHONE), std::nullopt);
}

TEST_F(AuthorisationTest, AFailedSwitchOfFaceIdLeavesNoFalseTraces) {
    keychain.set(QString("token"), Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN());
    Reachability::provider = [] { return false; };
    EXPECT_EQ(switched(true), generic);
    Reachability::provider = [] { return true; };
    backend().refuse("BiometricActive", "999", "Từ chối");
    EXPECT_EQ(switched(true), "Từ chối");
    EXPECT_TRUE(hasToken() && !keychain.biometricInfo());
    backend().refuse("BiometricDeactive", "999", "Từ chối");
    EXPECT_EQ(switched(false), "Từ chối");
    EXPECT_FALSE(hasToken());
}

TEST_F(AuthorisationTest, AnotherUsersRegistrationIsReplaced) {
    using enum PreferencesKey;
    backend().answer("BiometricActive", {.body = R"({"resCode":"000"})"});
    keychain.set(QString(R"({"token":"","id":"0907","deviceId":"","isActived":true})"),
                 Const::Keychain::BIOMETRIC_INFO());
    keychain.set(QString("token"), Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN());
    preferences.setString(BIOMETRIC_PHONE, "0907");
    preferences.setString("IS_ACTIVATED_FACEID_0907", "1");
    EXPECT_EQ(switched(true), "value");
    EXPECT_EQ(keychain.biometricInfo()->id, "0901234567");
    EXPECT_FALSE(preferences.getString("IS_ACTIVATED_FACEID_0907") || preferences.getString(BIOMETRIC_PHONE));
}

TEST_F(AuthorisationTest, TheRegistrationsCodeComesWithARefusalOnly) {
    const std::pair<QByteArray, QString> cases[]{
        {R"({"resCode":"100","errMessage":"PIN","resData":{"authCode":"A"}})", "PIN"},
        {R"({"resCode":"000","resData":{"authCode":"A","authMode":"PASSCODE"}})", generic},
    };
    for (const auto& [answer, end] : cases) {
        backend().answer("BiometricRegisterAuth", {.body = answer});
        EXPECT_EQ(registered(), end);
    }
}

TEST_F(AuthorisationTest, AWrongPinMayBeRetriedFourTimes) {
    registration = "BiometricVerify-1";
    backend().refuse("BiometricVerify", "183", "PIN");
    for (int attempt = 0; attempt < 4; ++attempt) EXPECT_EQ(verified(), "PIN again");
    EXPECT_EQ(verified(), "PIN");
    backend().answer("BiometricActive", {.body = R"({"resCode":"000"})"});
    EXPECT_EQ(switched(true), generic) << "without a token there is nothing to keep";
    GlobalServices::keychainServices().set(QString("token"), Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN());
    EXPECT_EQ(switched(true), "value");
    EXPECT_EQ(verified(), "PIN again");

    backend().answer("BiometricVerify", {.body = R"({"resCode":"000","resData":{}})"});
    EXPECT_EQ(verified(), generic);
    backend().answer("BiometricVerify", {.body = R"({"resCode":"000","resData":{"token":"A"}})"});
    QFile::remove(folder.filePath("keychain"));
    QDir(folder.path()).mkpath("keychain/full"); // no file can take its place
    EXPECT_EQ(verified(), generic) << "the token wasn't kept";
}
