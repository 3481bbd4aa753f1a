/*
 * Encodes transfer, top-up, withdrawal and credential requests and compares each with its full
 * JSON text. Each test hands check() a list of pairs, made of a request encoded by body() and the
 * text expected for it. Many requests are filled by position with plain strings, so two swapped
 * values would still compile; distinct sample values make such a swap show up in the text.
 */
#include "Cores/Networking/API/Requests/ChangePassword.h"
#include "Cores/Networking/API/Requests/RequestBiometricRegisterAuth.h"
#include "Cores/Networking/API/Requests/RequestChangePass.h"
#include "Cores/Networking/API/Requests/RequestChangePasscode.h"
#include "Cores/Networking/API/Requests/RequestConfirmPasscode.h"
#include "Cores/Networking/API/Requests/RequestForgotPasscode.h"
#include "Cores/Networking/API/Requests/RequestLogin.h"
#include "Cores/Networking/API/Requests/RequestRegisterOTP.h"
#include "Cores/Networking/API/Requests/RequestSetupPasscode.h"
#include "Cores/Networking/API/Requests/RequestSignUpPersonalWithZuvelaId.h"
#include "Cores/Networking/API/Requests/RequestTopupNapas.h"
#include "Cores/Networking/API/Requests/RequestZPayTopupWithOTP.h"
#include "Cores/Networking/API/Requests/TransferIBFT.h"
#include "Cores/Networking/API/Requests/TransferWallet.h"

#include <gtest/gtest.h>

// The exact members that the back end gets, for whatever moves money or changes a credential.
namespace {

// One case: the encoded request and the JSON it must equal, byte for byte, including the order of
// the keys.
struct Body {
    QByteArray sent;
    const char* expected;
};

// Keeps the case lists short, and lets requests of unrelated types stand in one list, since each
// becomes a QByteArray at once.
template <class T> QByteArray body(const T& request) { return JSON::encode(request); }

// A mismatch does not stop the loop, so the remaining cases still run. The failure is reported at
// the line in this function, not at the case, so the case has to be found by the printed JSON.
void check(std::initializer_list<Body> bodies) {
    for (const auto& [sent, expected] : bodies)
        EXPECT_EQ(sent, QByteArray(expected));
}

}

// The inner braces fill the shared part, from auditNumber to content; tenantId, authMode,
// authValue, method and details follow. An empty pair of braces leaves a key out, but an empty
// string does not: the first case sends "content":"" and, after it, nothing but tenantId. In the
// OTP request transactionId and otp are added inside the bank object, after channelId.
TEST(RequestBodies, WalletTransfer) {
    using namespace TransferWallet;
    using Transfer = TransferWallet::RequestZpayTransfer;
    // The order is bankId, token, cardNumber, channelId. The empty card number is still sent as
    // "cardNumber":"".
    const Transfer::Method bank{{"HDB", "tok", "", "HDBANK"}};
    const Transfer::Details details{"HDBank"};
    check({
        {body(Transfer{{"1", "TRANSFER ZPAY", "u2", 50000, ""}, "ZUVELAPAY", {}, {}, {}, {}}),
         R"({"auditNumber":"1","transactionCode":"TRANSFER ZPAY","toUserId":"u2","amount":50000,"content":"",)"
         R"("tenantId":"ZUVELAPAY"})"},
        {body(Transfer{{"1", "TRANSFER ZPAY", "u2", 50000, "hi"}, {}, {}, {}, bank, details}),
         R"({"auditNumber":"1","transactionCode":"TRANSFER ZPAY","toUserId":"u2","amount":50000,"content":"hi",)"
         R"("method":{"bank":{"bankId":"HDB","token":"tok","cardNumber":"","channelId":"HDBANK"}},)"
         R"("details":{"bankShortName":"HDBank"}})"},
        {body(Transfer{{"1", "TRANSFER ZPAY", "u2", 50000, "hi"}, "ZUVELAPAY", "BIOMETRIC", "d:s", {}, {}}),
         R"({"auditNumber":"1","transactionCode":"TRANSFER ZPAY","toUserId":"u2","amount":50000,"content":"hi",)"
         R"("tenantId":"ZUVELAPAY","authMode":"BIOMETRIC","authValue":"d:s"})"},
        {body(Transfer{{"1", "TRANSFER ZPAY", "u2", 50000, "hi"}, {}, "BIOMETRIC", "d:s", bank, details}),
         R"({"auditNumber":"1","transactionCode":"TRANSFER ZPAY","toUserId":"u2","amount":50000,"content":"hi",)"
         R"("authMode":"BIOMETRIC","authValue":"d:s",)"
         R"("method":{"bank":{"bankId":"HDB","token":"tok","cardNumber":"","channelId":"HDBANK"}},)"
         R"("details":{"bankShortName":"HDBank"}})"},
        {body(RequestHDWithOTP{{"2", "TRANSFER ZPAY", "u2", 50000, "hi"},
                               {{{"HDB", "tok", "", "HDBANK"}, "t1", "123456"}}}),
         R"({"auditNumber":"2","transactionCode":"TRANSFER ZPAY","toUserId":"u2","amount":50000,"content":"hi",)"
         R"("method":{"bank":{"bankId":"HDB","token":"tok","cardNumber":"","channelId":"HDBANK",)"
         R"("transactionId":"t1","otp":"123456"}}})"},
    });
}

// The first transfer leaves out content, saveName, the proof and the method, and the second fills
// them all, so together they fix which keys may be missing and where they go. bankShortName is
// sent in both, also when the money comes from the wallet with no method given. The beneficiary
// request without an id encodes to a bare {}, and with one it sends the id as a string.
TEST(RequestBodies, InterbankTransfer) {
    using namespace TransferIBFT;
    using Transfer = RequestIBFTTransfer;
    const Transfer::Method bank{{"HDB", "tok", "", "HDBANK"}};
    check({
        {body(Transfer{"1", "0123", "970", 50000, {}, "AN", {}, {}, {}, {}, {"VCB"}}),
         R"({"auditNumber":"1","paymentNo":"0123","bankCode":"970","amount":50000,"fullName":"AN",)"
         R"("details":{"bankShortName":"VCB"}})"},
        {body(Transfer{"1", "0123", "970", 50000, "hi", "AN", "AN", "BIOMETRIC", "d:s", bank, {"VCB"}}),
         R"({"auditNumber":"1","paymentNo":"0123","bankCode":"970","amount":50000,"content":"hi","fullName":"AN",)"
         R"("saveName":"AN","authMode":"BIOMETRIC","authValue":"d:s",)"
         R"("method":{"bank":{"bankId":"HDB","token":"tok","cardNumber":"","channelId":"HDBANK"}},)"
         R"("details":{"bankShortName":"VCB"}})"},
        {body(RequestRemoveBeneficiaryBank{{}}), "{}"},
        {body(RequestRemoveBeneficiaryBank{"7"}), R"({"id":"7"})"},
    });
}

// The key for the token differs between these requests: RequestNapas and
// RequestTopupNapasBiometric send tokenKey, the others that carry one send token. The key order
// differs as well, with bankId before the amount in RequestNapasFastPay but after it in
// RequestDirectBank, so one expected text can't be copied from another.
TEST(RequestBodies, TopupAndWithdrawal) {
    using namespace TopupNapas;
    // Filled by name so that authMode can be skipped. The expected text still has "BIOMETRIC",
    // which shows that the type supplies it.
    RequestBiometricFastPay fastPay{.auditNumber = "1",
                                    .token = "tok",
                                    .amount = 150000,
                                    .bankId = "VCB",
                                    .cardNumber = "97xx",
                                    .authValue = "d:s"};
    // authMode is skipped here too and has to come from the type, placed between tenantId and
    // authValue.
    RequestTopupNapasBiometric biometric{.auditNumber = "1",
                                         .deviceId = "U",
                                         .transactionCode = "LOADCASH FROM VCB",
                                         .tokenKey = "tok",
                                         .amount = 150000,
                                         .tenantId = "ZUVELAPAY",
                                         .authValue = "d:s"};
    // The two direct bank cases show a proof that is optional: unset it leaves no keys, and its
    // mode has to be passed in. In the last case the proof is always part of the body, so even
    // empty strings are sent as "authMode":"" and "authValue":"". The OTP confirmation likewise
    // keeps its empty transactionId and otp.
    check({
        {body(RequestDirectBank{"1", "tok", 150000, "97xx", "HDB", {}, {}}),
         R"({"auditNumber":"1","token":"tok","amount":150000,"cardNumber":"97xx","bankId":"HDB"})"},
        {body(RequestDirectBank{"1", "tok", 150000, "97xx", "HDB", "BIOMETRIC", "d:s"}),
         R"({"auditNumber":"1","token":"tok","amount":150000,"cardNumber":"97xx","bankId":"HDB",)"
         R"("authMode":"BIOMETRIC","authValue":"d:s"})"},
        {body(RequestConfirmDirectBankOTP{"1", "tok", "", ""}),
         R"({"auditNumber":"1","token":"tok","transactionId":"","otp":""})"},
        {body(RequestNapas{"1", "U", "LOADCASH FROM VCB", "tok", 150000, "ZUVELAPAY", "97xx"}),
         R"({"auditNumber":"1","deviceId":"U","transactionCode":"LOADCASH FROM VCB","tokenKey":"tok",)"
         R"("amount":150000,"tenantId":"ZUVELAPAY","cardNumber":"97xx"})"},
        {body(biometric), R"({"auditNumber":"1","deviceId":"U","transactionCode":"LOADCASH FROM VCB","tokenKey":"tok",)"
                          R"("amount":150000,"tenantId":"ZUVELAPAY","authMode":"BIOMETRIC","authValue":"d:s"})"},
        {body(RequestNapasFastPay{"1", "VCB", 150000, "tok", "97xx"}),
         R"({"auditNumber":"1","bankId":"VCB","amount":150000,"token":"tok","cardNumber":"97xx"})"},
        {body(fastPay), R"({"auditNumber":"1","token":"tok","amount":150000,"bankId":"VCB","cardNumber":"97xx",)"
                        R"("authMode":"BIOMETRIC","authValue":"d:s"})"},
        {body(RequestZPayTopupWithOTP{"1", "REQUEST LOADCASH OTP FROM HDB", "tok", 150000, "ZUVELAPAY", "97xx"}),
         R"({"auditNumber":"1","transactionCode":"REQUEST LOADCASH OTP FROM HDB","token":"tok","amount":150000,)"
         R"("tenantId":"ZUVELAPAY","cardNumber":"97xx"})"},
        {body(RequestZPayTopupWithOTPBiometric{{"1", "C", "tok", 150000, "ZUVELAPAY", "97xx"}, "", ""}),
         R"({"auditNumber":"1","transactionCode":"C","token":"tok","amount":150000,"tenantId":"ZUVELAPAY",)"
         R"("cardNumber":"97xx","authMode":"","authValue":""})"},
    });
}

// Empty strings and false must reach the back end as they are: the refresh token, the new password
// and the activate flag each keep their key. RequestSetupPasscode is given just the hash and adds
// the tenantId itself, while the sign-up request takes it from the caller. The public key travels
// as deviceKp. Several types share one form, such as authCode with authValue for a passcode, a
// transaction and a device, so each has a case of its own in case one of them changes alone.
TEST(RequestBodies, Credentials) {
    check({
        {body(RequestLogin{"u", "p"}), R"({"username":"u","password":"p"})"},
        {body(RequestRefreshToken{""}), R"({"refreshToken":""})"},
        {body(RequestRegisterOTP{"+84"}), R"({"phone":"+84"})"},
        {body(RequestSignUpPersonalWithZuvelaId{"T"}), R"({"tenantId":"T"})"},
        {body(RequestSignUpPersonalWithoutZuvelaId{"0901", "An", "p"}),
         R"({"phone":"0901","fullname":"An","password":"p"})"},
        {body(ChangePassword::RequestCheckPassword{"PASSWORD"}), R"({"authMode":"PASSWORD"})"},
        {body(ChangePassword::RequestVerifyChangePassword{"c", "p"}), R"({"authCode":"c","authValue":"p"})"},
        {body(ChangePassword::RequestChangePassword{"c", ""}), R"({"authCode":"c","newPassword":""})"},
        {body(RequestChangePass{"o", "n"}), R"({"oldPassword":"o","newPassword":"n"})"},
        {body(RequestSetupPasscode{"hash"}), R"({"passcode":"hash","tenantId":"ZUVELAPAY"})"},
        {body(RequestForgotPasscode{"OTP"}), R"({"authMode":"OTP"})"},
        {body(RequestChangePasscode{"c", "hash"}), R"({"authCode":"c","newPasscode":"hash"})"},
        {body(ResponseChangePasscode{"", "hash"}), R"({"authCode":"","newPasscode":"hash"})"},
        {body(RequestConfirmPasscode{"c", "proof"}), R"({"authCode":"c","authValue":"proof"})"},
        {body(RequestConfirmPasscodeTransaction{"c", "proof"}), R"({"authCode":"c","authValue":"proof"})"},
        {body(RequestBiometricRegisterAuth{"d", "key", false}),
         R"({"deviceId":"d","deviceKp":"key","activate":false})"},
        {body(RequestBiometricVerify{"c", "proof"}), R"({"authCode":"c","authValue":"proof"})"},
        {body(RequestBiometricActive{"d", ""}), R"({"deviceId":"d","token":""})"},
        {body(RequestBiometricDeactive{"d", ""}), R"({"deviceId":"d","token":""})"},
    });
}
