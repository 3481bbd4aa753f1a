/*
 * Gives the kit's switches, texts and limits, drawn from the shared session, from the bundle's
 * settings and from constants. The tenant id is turned into a merchant, on which the base address,
 * the brand and several switches branch. Feature flags and flow limits go through isActive() and
 * limit(), which look the remote configuration up again at each call and have an answer ready
 * while there is none. Callers therefore needn't wait for the configuration, but may get another
 * answer once it has come.
 */
#include "Supports/Configuration/Config.h"

#include "Supports/Configuration/Settings.h"
#include "ZuvelaPay.h"

namespace {

using FeatureData = ResponseAppConfig::FeatureData;
using LimitConfig = ResponseAppConfig::LimitConfig;
using LimitData = ResponseAppConfig::LimitData;

// The pointer to member picks the feature. No configuration, no feature data or a text other than
// exactly "ACTIVE" all count as off.
bool isActive(QString FeatureData::*feature) {
    const auto& config = ZPay::shared()->APP_CONFIG;
    const auto features = config ? config->featureData() : std::nullopt;
    return features && *features.*feature == "ACTIVE";
}

// The first pointer to member picks the flow's entry, the second its min or max. An entry that
// exists is returned as it stands, even if it is 0; the fallback serves only where the entry is
// missing.
qint64 limit(std::optional<LimitData> LimitConfig::*flow, qint64 LimitData::*end, qint64 otherwise) {
    const auto& config = ZPay::shared()->APP_CONFIG;
    // The order matters: each level is tested before the next is reached through it, since an
    // empty optional must not be dereferenced.
    if (!config || !config->limitConfig || !(*config->limitConfig.*flow)) return otherwise;
    return *(*config->limitConfig.*flow).*end;
}

// Without a configuration the limits are these, whatever the settings say about transactions without limits of their
// own.
constexpr qint64 least = 1000, most = 100000000;

bool isOneOf(std::initializer_list<MERCHANT> merchants) {
    return std::ranges::find(merchants, Config::merchant()) != merchants.end();
}

}

namespace Config {

MERCHANT merchant() {
    // The table is built once, but the id is looked up at each call, so a new tenant counts at
    // once. Ids match exactly, with their case; none or an unknown one gives Other.
    static const QMap<QString, MERCHANT> merchants{
        {"AELTRO_WEB", MERCHANT::XQ},       {"AELTRO_APP", MERCHANT::XQ},  {"ZUVELAJOY", MERCHANT::ZJoy},
        {"ZUVELAPAY", MERCHANT::ZuvelaPay}, {"PELTOPAY", MERCHANT::Pelto},
    };
    return merchants.value(ZPay::shared()->TENANT_ID.value_or(QString()), MERCHANT::Other);
}

bool isWalletApp() { return isOneOf({MERCHANT::ZuvelaPay, MERCHANT::Pelto}); }

// Pelto's address comes from the session, so it can change while the process runs; the others
// share the one in the settings.
QString BASE_API() { return merchant() == MERCHANT::Pelto ? ZPay::shared()->URL_PARTNER : Settings::shared().apiBase; }

// Looks for the letters anywhere in the address, with their case: a host named uat-pay gives UAT,
// one named UAT-pay gives PROD.
Environment environment() { return BASE_API().contains("uat") ? Environment::UAT : Environment::PROD; }

QString brandName() {
    if (merchant() == MERCHANT::ZuvelaPay) return "Zuvela Pay";
    return merchant() == MERCHANT::Pelto ? "Quenara" : "Vellpay";
}

std::optional<ResponseAppConfig::BannerData> colorTenant() {
    const auto& config = ZPay::shared()->APP_CONFIG;
    return config && config->image ? config->image->bannerData() : std::nullopt;
}

bool showTransferIBFT() { return isActive(&FeatureData::IBFT); }
bool isMerchantHostedNapas() { return isActive(&FeatureData::merchantHosted); }
bool isFastPay() { return isActive(&FeatureData::fastpay); }

bool enableBiometric() {
    const auto& profile = ZPay::shared()->userProfile;
    return profile && profile->enableBiometric.value_or(false);
}

// Being static, the answer needs the tenant id before the first call. If that call comes without
// one, the merchant is Other, and true stays even when ZUVELAPAY is set later.
bool poweredState() {
    static const bool state = !isWalletApp();
    return state;
}

bool isNotiInteractionEnabled() { return !isOneOf({MERCHANT::XQ, MERCHANT::ZJoy}); }
bool showTransferFunction() { return true; }
bool showHeaderBackBtn() { return !isWalletApp(); }
bool functionEnable() { return merchant() != MERCHANT::Pelto; }
bool showQRFunction() { return functionEnable(); }
bool showSupportCenter() { return functionEnable(); }

// Without a cashIn entry the top-up limits are 1000 and 100000000; with one, both ends come from
// it.
qint64 minTopupLimit() { return limit(&LimitConfig::cashIn, &LimitData::min, least); }
qint64 maxTopupLimit() { return limit(&LimitConfig::cashIn, &LimitData::max, most); }
qint64 minWithdrawLimit() { return limit(&LimitConfig::cashOut, &LimitData::min, least); }
qint64 maxWithdrawLimit() { return limit(&LimitConfig::cashOut, &LimitData::max, most); }
qint64 minTransferLimit() { return limit(&LimitConfig::transferMoney, &LimitData::min, least); }
qint64 maxTransferLimit() { return limit(&LimitConfig::transferMoney, &LimitData::max, most); }
qint64 minTransferIBFTLimit() { return limit(&LimitConfig::transferIBFT, &LimitData::min, least); }
qint64 maxTransferIBFTLimit() { return limit(&LimitConfig::transferIBFT, &LimitData::max, most); }

QString SDK_KEY() { return Settings::shared().sdkKey; }
QString supportEmail() { return Settings::shared().supportEmail; }
QString hotline() { return Settings::shared().hotline; }
bool showCenterBanner() { return Settings::shared().showCenterBanner; }
bool showInternationalCard() { return Settings::shared().showInternationalCard; }
bool showTopBanner() { return Settings::shared().showTopBanner; }
bool showUtilites() { return Settings::shared().showUtilites; }
bool showCropKycImage() { return Settings::shared().showCropKycImage; }
bool onlyTransferWallet() { return Settings::shared().onlyTransferWallet; }
bool isHardcode() { return Settings::shared().isHardcode; }
qint64 minNapasLimit() { return Settings::shared().minNapasLimit; }
qint64 maxPaymentLimit() { return Settings::shared().maxPaymentLimit; }
// WalletTransactionLimit keeps pointers to this function and the next as its defaults, so their
// signatures must stay alike.
qint64 minDefaultLimit() { return Settings::shared().minDefaultLimit; }
qint64 maxDefaultLimit() { return Settings::shared().maxDefaultLimit; }
qint64 limitEditNote() { return Settings::shared().limitEditNote; }

}
