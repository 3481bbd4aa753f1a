#pragma once

#include "Backend/Services/Service.h"

// The PIN, OTPs and the device key. The PIN is "123456" until it is changed, and so is every OTP.
class CredentialService : public Service {
public:
    explicit CredentialService(Services& services);

    bool hasPin() const { return !pin.isEmpty() || (user() != User::WithoutPin && user() != User::New); }

private:
    void check(Call& call);
    void checkSignature(Call& call);
    void checkPin(Call& call);
    void judge(Call& call, bool isRight, const QString& step, const QString& resCode);
    void askForProof(Call& call);
    void sendToken(Call& call);
    void activateDevice(Call& call);

    QString pin;                   // its proof, once it was set
    QMap<QString, int> wrongTries; // by the step of a payment
    QByteArray deviceKey;
    QByteArray deviceToken;
};
