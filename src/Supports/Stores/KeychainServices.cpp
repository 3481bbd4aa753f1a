#include "Supports/Stores/KeychainServices.h"

#include "Platform/Foundation/Bundle.h"
#include "Platform/Foundation/Keychain.h"
#include "Supports/DeviceKeys/EncryptUtils.h"
#include "Supports/Extensions/String+Encoding.h"
#include "ZuvelaPay.h"

namespace {

QString service() { return Bundle::identifier().value_or(QString()); }

QString ofTenant(const QString& key) {
    const auto tenant = ZPay::shared()->TENANT_ID.value_or(QString()).trimmed();
    return tenant.isEmpty() ? key : key + "_" + tenant;
}

std::optional<ResponseProfile::InfoMasterData> profileVersion(const QString& key) {
    using MasterData = ResponseProfile::MasterData;
    static const QMap<QString, std::optional<ResponseProfile::InfoMasterData> MasterData::*> records{
        {Const::Keychain::CONFIG_INFO, &MasterData::appInfo},
        {Const::Keychain::BANK_LINK_INFO, &MasterData::bankLink},
        {Const::Keychain::BANK_IBFT_INFO, &MasterData::bankIbft},
    };
    const auto& profile = ZPay::shared()->userProfile;
    if (!records.contains(key) || !profile || !profile->masterData) return std::nullopt;
    return *profile->masterData.*records[key];
}

}

QString Const::Keychain::ACTIVATED_PUBLIC_KEY() { return ofTenant("ACTIVATED_PUBLIC_KEY"); }
QString Const::Keychain::ACTIVATED_PRIVATE_KEY() { return ofTenant("ACTIVATED_PRIVATE_KEY"); }
QString Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN() { return ofTenant("ACTIVATED_FACEID_SERVER_TOKEN"); }
QString Const::Keychain::BIOMETRIC_INFO() { return ofTenant("BIOMETRIC_INFO"); }

void KeychainServices::set(const QByteArray& value, const QString& key, const Completion& completion) {
    const bool saved = ::Keychain::standard().set(service(), key, value) == ::Keychain::Status::ok;
    if (completion) completion(saved);
}

void KeychainServices::set(const QString& value, const QString& key, const Completion& completion) {
    set(value.toUtf8(), key, completion);
}

void KeychainServices::remove(const QString& key) { ::Keychain::standard().remove(service(), key); }

std::optional<QString> KeychainServices::string(const QString& key) const {
    QByteArray data;
    if (::Keychain::standard().find(service(), key, &data) != ::Keychain::Status::ok) return std::nullopt;
    return ::string(data);
}

std::optional<BiometricInfo> KeychainServices::biometricInfo() const {
    const auto text = string(Const::Keychain::BIOMETRIC_INFO());
    return text ? JSON::decode<BiometricInfo>(*text) : std::nullopt;
}

std::optional<ResponseProfile::InfoMasterData> KeychainServices::masterDataInfo(const QString& key) const {
    const auto text = string(key);
    return text ? JSON::decode<ResponseProfile::InfoMasterData>(*text) : std::nullopt;
}

void KeychainServices::setMasterDataInfo(const QString& key) {
    if (const auto record = profileVersion(key)) set(JSON::encode(*record), key);
}

bool KeychainServices::isMasterDataCurrent(const QString& key) const {
    const auto noted = masterDataInfo(key);
    if (!noted || !noted->version) return true;
    const auto record = profileVersion(key);
    return record && record->version == noted->version;
}

bool KeychainServices::setBiometricInfo() {
    const auto token = string(Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN());
    const auto& profile = ZPay::shared()->userProfile;
    if (!token || !profile) return false;
    const BiometricInfo info{*token, profile->userID, EncryptUtils::getDeviceID(), true};
    bool isKept = false;
    set(JSON::encode(info), Const::Keychain::BIOMETRIC_INFO(), [&](bool saved) { isKept = saved; });
    if (!isKept) return false;
    ZPay::shared()->biometricInfo = std::make_shared<BiometricInfo>(info);
    remove(Const::Keychain::ACTIVATED_FACEID_SERVER_TOKEN());
    return true;
}
