#pragma once

#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Platform/Foundation/RawValue.h"
#include "Supports/Configuration/TransactionStatus.h"

// The kind of host app, by its tenant id.
enum class MERCHANT { XQ, ZJoy, Agent, ZuvelaPay, Pelto, Other };

// The airline's two apps.
enum class TenantXQID { XQ_WEB, XQ_APP };
constexpr auto rawValues(TenantXQID) { return std::array{"AELTRO_WEB", "AELTRO_APP"}; }

enum class Environment { PROD, UAT };
constexpr auto rawValues(Environment) { return std::array{"PROD", "UAT"}; }

// What the kit may do and between which limits: by the session's tenant, profile and remote configuration as they stand
// at each call, and by the settings of the build.
namespace Config {

inline const QString sdkVersion = "2.0.1";

MERCHANT merchant();
bool isWalletApp(); // the operator's own app or the cinema's, whose home is the kit's
QString BASE_API();
Environment environment();
QString brandName();
std::optional<ResponseAppConfig::BannerData> colorTenant();

bool showTransferIBFT();
bool isMerchantHostedNapas();
bool isFastPay();
bool enableBiometric();
bool poweredState(); // stays as it was at its first call
bool isNotiInteractionEnabled();
bool showTransferFunction();
bool showHeaderBackBtn();
bool functionEnable();
bool showQRFunction();
bool showSupportCenter();

// The remote configuration's, as they stand there, else the defaults.
qint64 minTopupLimit();
qint64 maxTopupLimit();
qint64 minWithdrawLimit();
qint64 maxWithdrawLimit();
qint64 minTransferLimit();
qint64 maxTransferLimit();
qint64 minTransferIBFTLimit();
qint64 maxTransferIBFTLimit();

QString SDK_KEY();
QString supportEmail();
QString hotline();
bool showCenterBanner();
bool showInternationalCard();
bool showTopBanner();
bool showUtilites();
bool showCropKycImage();
bool onlyTransferWallet();
bool isHardcode();
qint64 minNapasLimit();
qint64 maxPaymentLimit();
qint64 minDefaultLimit();
qint64 maxDefaultLimit();
qint64 limitEditNote();

}
