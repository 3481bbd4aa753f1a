/*
 * Checks the proofs that requests carry, and keeps the PIN, the device key and the device token.
 * check() is registered to come before the operations' own handlers, and its refusal keeps them
 * from seeing the call, so a payment goes on waiting after a wrong try. Biometrics need an order
 * of calls: BiometricRegisterAuth brings the key, sendToken encrypts a token with it, and
 * activateDevice expects that token back.
 */
#include "Backend/Services/CredentialService.h"

#include "Backend/DeviceKey.h"
#include "Backend/Services/PaymentService.h"
#include <QUuid>

static const Service::Registered<CredentialService> registered;

static const QString secret = "123456";
static const QString wrongProof = "Thông tin xác thực không đúng";

CredentialService::CredentialService(Services& services) : Service(services) {
    beforeAll(&CredentialService::check);
    on("SETUP_PASSCODE", [this](Call& call) { pin = text(call.request, "passcode"); });
    on("CHANGE_PASSCODE", [this](Call& call) { pin = text(call.request, "newPasscode"); });
    on("CONFIRM_PASSCODE_FORGOT", [this](Call& call) { pin = text(call.request, "newPasscode"); });
    on("FORGOT_PASSCODE", &CredentialService::askForProof);
    on("BiometricRegisterAuth", [this](Call& call) { deviceKey = text(call.request, "deviceKp").toLatin1(); });
    on("BiometricVerify", &CredentialService::sendToken);
    on("BiometricActive", &CredentialService::activateDevice);
}

// Whatever proof a request carries must be right, whichever operation it is.
void CredentialService::check(Call& call) {
    // An OTP may stand in the bank's part or at the top of the request; bankOf covers both.
    const auto& bank = PaymentService::bankOf(call.request);
    if (member(bank, "otp").is_string())
        return judge(call, text(bank, "otp") == secret, text(bank, "transactionId"), "220");
    if (text(call.request, "authMode") == "BIOMETRIC") return checkSignature(call);

    const auto code = text(call.request, "authCode");
    const auto value = text(call.request, "authValue");
    // With these codes the value is an OTP, hashed together with the request's identifier, so it
    // must not reach checkPin.
    if (code.startsWith("VERIFY_FORGOT_PASSCODE") || code.startsWith("LOGIN_CONFIRM_OTP"))
        return judge(call, value == sha256Hex(secret + call.header("X-Request-ID")), code, "220");
    if (!value.isEmpty() && !code.startsWith("VERIFY_CHANGE_PASSWORD")) checkPin(call);
}

void CredentialService::checkSignature(Call& call) {
    // The signature is the Base64 text after the first colon of the value.
    const auto signature = QByteArray::fromBase64(text(call.request, "authValue").section(':', 1).toLatin1());
    const QString signedText = call.header("X-Request-ID") + call.header("X-Tenant");
    if (!DeviceKey::hasSigned(deviceKey, signedText.toUtf8(), signature)) call.refuse("999", wrongProof);
}

void CredentialService::checkPin(Call& call) {
    const auto code = text(call.request, "authCode");
    // Once set, pin holds the proof just as the app sent it. Until then the expected proof is made
    // from the phone number.
    const auto proof = pin.isEmpty() ? sha256Hex(secret + call.phone()) : pin;
    judge(call, text(call.request, "authValue") == proof, code, service<PaymentService>().awaits(code) ? "910" : "047");
}

// A payment's third wrong try ends it.
void CredentialService::judge(Call& call, bool isRight, const QString& step, const QString& resCode) {
    // Tries count only while a payment waits under this step. The first two wrong ones give
    // resCode and the third gives 912; after that even a right one is refused, because the count
    // is not reset.
    if (!isRight && service<PaymentService>().awaits(step)) ++wrongTries[step];
    if (wrongTries.value(step) >= 3) return call.refuse("912", "Bạn đã nhập sai quá số lần cho phép");
    if (!isRight) call.refuse(resCode, wrongProof);
}

// The same operation asks for an OTP or for the PIN.
void CredentialService::askForProof(Call& call) {
    if (text(call.request, "authMode") != "PASSCODE") return;
    call.data() = {{"authCode", "CONFIRM_PASSCODE_TRANSACTION-" + call.serial}, {"authMode", "PASSCODE"}};
}

void CredentialService::sendToken(Call& call) {
    deviceToken = QUuid::createUuid().toByteArray();
    call.data()["token"] = DeviceKey::encrypt(deviceKey, deviceToken).toBase64().toStdString();
}

void CredentialService::activateDevice(Call& call) {
    // The app gets the token encrypted and has to return the Base64 of the plain one.
    if (text(call.request, "token") != deviceToken.toBase64()) call.refuse("999", wrongProof);
}
