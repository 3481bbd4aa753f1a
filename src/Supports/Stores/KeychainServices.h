#pragma once

#include "Cores/Networking/API/Responses/BiometricInfo.h"
#include "Cores/Networking/API/Responses/ResponseProfile.h"

#include <functional>

// What must outlive a reinstall of the host app and stay secret: the device's identifier and private key, the biometric
// registration, the tokens, and the versions of the master data that this device has seen.
class KeychainServices {
public:
    using Completion = std::function<void(bool success)>;

    // The completion runs before `set` returns.
    void set(const QString& value, const QString& key, const Completion& completion = {});
    void set(const QByteArray& value, const QString& key, const Completion& completion = {});
    void remove(const QString& key);
    std::optional<QString> string(const QString& key) const;

    std::optional<BiometricInfo> biometricInfo() const;
    bool setBiometricInfo(); // false: nothing was kept

    // For the three version keys of `Const::Keychain`.
    std::optional<ResponseProfile::InfoMasterData> masterDataInfo(const QString& key) const;
    void setMasterDataInfo(const QString& key);
    // Whether what was fetched last is still the profile's version. Where none was noted, it is taken to be.
    bool isMasterDataCurrent(const QString& key) const;
};

// The items' keys. Those with brackets follow the session's tenant.
namespace Const::Keychain {

inline const QString DEVICE_ID = "DEVICE_ID";
inline const QString CONFIG_INFO = "CONFIG_INFO";
inline const QString BANK_LINK_INFO = "BANK_LINK_INFO";
inline const QString BANK_IBFT_INFO = "BANK_IBFT_INFO";
QString ACTIVATED_PUBLIC_KEY();
QString ACTIVATED_PRIVATE_KEY();
QString ACTIVATED_FACEID_SERVER_TOKEN();
QString BIOMETRIC_INFO();

}
