/*
 * Builds the headers of one back-end call from the shared session, the service's own copy of the
 * user, the stored phone number and the device. The signature is computed near the end, because it
 * hashes header values read back from the collection: the time, request ID and phone must be in it
 * by then. Ordinary calls and uploads alike take their headers from here.
 */
#include "Cores/Networking/ApiService.h"
#include "Platform/Devices/UIDevice.h"
#include "Platform/Foundation/Date.h"
#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/Extensions/String+Encoding.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/UIDevice+ModelName.h"
#include "Supports/Stores/Preferences.h"
#include "ZuvelaPay.h"

#include <QUuid>

HTTPHeaders ApiService::headers() const {
    const auto& session = *ZPay::shared().operator->();
    const auto newID = QUuid::createUuid().toString(QUuid::WithoutBraces);
    // Operations are told apart by the address of their row, so a copy of a row would count as
    // another operation.
    const bool isSigned = row != &LOGIN_CONFIRM_OTP;
    const QString language = rawValue(session.language);

    HTTPHeaders headers;
    headers.add("X-Request-ID", isSigned ? requestID.value_or(newID) : newID);
    headers.add("X-Request-Time", string(Date::now().timeIntervalSince1970()));
    headers.add("X-SDK-version", Config::sdkVersion);
    // While a tenant is being validated, its ID comes from the call's argument instead of the
    // user's copy.
    headers.add("X-Tenant", row == &VALIDATE_TENANT ? text : user.TENANT_ID.value_or(QString()));
    headers.add("X-Tenant-Signature", QString());
    headers.add("X-Phone", Preferences::instance().getStringOrEmpty(PreferencesKey::USER_PHONE));
    headers.add("X-OS", "ios");
    headers.add("X-OS-Version", UIDevice::systemVersion);
    headers.add("X-Device-ID", EncryptUtils::getDeviceID());
    headers.add("X-Device-Model", UIDevice::modelName());
    headers.add("Accept-Language", language);
    headers.add("language", language);
    if (Config::isWalletApp()) headers.add("X-App-version", session.versionApp);
    const auto token = user.BEAR_TOKEN.value_or(QString());
    if (!token.isEmpty()) headers.add("Authorization", "Bearer " + token);
    if (row != &REGISTER_REQUEST_OTP)
        headers.add("Content-Type", row == &LOGIN ? "application/x-www-form-urlencoded" : "application/json");

    // The values as they are sent, cleaned of line breaks.
    const auto sent = [&](const char* name) { return headers.value(name).value_or(QString()); };
    // The parts are joined without separators, so their order shapes the digest: time, client key,
    // SDK key, request ID, phone. A missing client key counts as empty text.
    headers.add("X-Tenant-Signature", sha256(sent("X-Request-Time") + user.CLIENT_KEY.value_or(QString()) +
                                             Config::SDK_KEY() + sent("X-Request-ID") + sent("X-Phone")));
    // The back end knows this one operation by an ID that its signature doesn't cover.
    if (!isSigned) headers.add("X-Request-ID", requestID.value_or(QString()));
    return headers;
}
