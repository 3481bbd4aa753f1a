#include "Cores/Networking/API/Responses/ResponseXQAPayment.h"
#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Devices/Reachability.h"
#include "Support/ViewModelTest.h"
#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Texts/String+Texts.h"

#include <QDir>

namespace {

class AuthorisationTest : public ViewModelTest {
protected:
    QString confirm(const QString& authCode, const QString& pin) {
        return ended([&] {
            model->confirmTransactionPasscode(authCode, model->proofOf(pin).value(), [&](const PaymentAnswer& given) {
                answer = given;
                done(given);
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
            model->calllApiVerifyFaceId(registration, model->proofOf("123456").value(),
                                        [&](bool isDone, const auto& message, bool mayRetry) {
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
    PaymentAnswer answer;
};

}

TEST_F(AuthorisationTest, APaymentIsConfirmedAndItsBankHasItsSay) {
    MerchantPayment::RequestPaymentWithBank request{{.amount = 50000}};
    for (const auto& [bank, end] :
         {std::pair("BIDV", "record"), std::pair("HDB", "record"), std::pair("APB", "page")}) {
        request.method.bank.bankId = bank;
        const auto code = authCode(request);
        EXPECT_EQ(confirm(code, "000000"), "910");
        EXPECT_EQ(confirm(code, "123456"), end);
        if (QString(bank) != "HDB") continue;
        for (const auto& [otp, end] : {std::pair("000000", "220"), std::pair("123456", "value")})
            EXPECT_EQ(ended([&] { model->confirmPaymentHDOtp(request, std::get<Recorded>(answer), otp, done); }), end);
    }
}

TEST_F(AuthorisationTest, FaceIdIsSwitchedOnAndOff) {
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

TEST_F(AuthorisationTest, ARegistrationEndsWithItsUsersSessionAndSparesTheNextOnes) {
    const auto key = Const::Keychain::ACTIVATED_PRIVATE_KEY();
    const QString next = R"({"token":"","id":"0907654321","deviceId":"","isActived":true})";
    keychain.set(QString("the next user's"), key);
    keychain.set(next, Const::Keychain::BIOMETRIC_INFO());
    const UserSession user = *kit;
    const auto leave = [&] { kit->signIn({"0907654321", user.BEAR_TOKEN, user.CLIENT_KEY, user.TENANT_ID}); };
    const auto registerAnd = [&](const std::function<void()>& meanwhile) {
        return ended([&] {
            model->calApiRegisterFaceId(true, [this](const auto& code, const auto& text) { done(bool(code), text); });
            meanwhile();
        });
    };
    EXPECT_EQ(registerAnd(leave), generic) << "while the key is being made";
    EXPECT_TRUE(backend().requests("BiometricRegisterAuth").isEmpty());
    EXPECT_EQ(keychain.string(key), "the next user's");
    EXPECT_TRUE(keychain.biometricInfo());

    kit->signIn(user);
    signIn();
    EXPECT_EQ(registerAnd([&] {
                  EXPECT_TRUE(waitUntil([&] { return keychain.string(key) != "the next user's"; }));
                  leave();
              }),
              generic);
    EXPECT_FALSE(keychain.biometricInfo()) << "it would sign with a key that isn't theirs";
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
    EXPECT_EQ(verified(), generic) << "the key has gone meanwhile";
    keychain.set(QString("key"), Const::Keychain::ACTIVATED_PRIVATE_KEY());
    EXPECT_EQ(verified(), "value");
    QFile::remove(folder.filePath("keychain"));
    QDir(folder.path()).mkpath("keychain/full"); // no file can take its place
    EXPECT_EQ(verified(), generic) << "the token wasn't kept";
}
