#include "Cores/Networking/API/Responses/ResponseAppConfig.h"

#include "Supports/Configuration/Settings.h"
#include "Supports/Texts/MultiLangueString.h"
#include "ZuvelaPay.h"

using MultiLangueString::either;

QString ResponseAppConfig::SubService::languageName() const { return either(name, nameEn); }

QString ResponseAppConfig::DetailScreen::languageName() const { return either(name.value_or(""), nameEn.value_or("")); }

QString ResponseAppConfig::ReportFilter::titleByLanguage() const { return either(title, titleEn); }

QString ResponseAppConfig::TopBanner::imgBanner() const { return either(img, imgEn); }

std::optional<ResponseAppConfig::BannerData> ResponseAppConfig::ImageData::bannerData() const {
    const auto tenant = ZPay::shared()->TENANT_ID.value_or("");
    for (const auto& data : tenants) {
        if (data.partnerId.isEmpty() || tenant.startsWith(data.partnerId)) return data;
    }
    for (const auto& data : tenants) {
        if (data.partnerId == "DEFAULT") return data;
    }
    return std::nullopt;
}

QString ResponseAppConfig::BankMessage::messageByLanguage() const { return either(vn.value_or(""), en.value_or("")); }

QList<ResponseAppConfig::Utility> ResponseAppConfig::utilities() const {
    QList<Utility> tiles;
    for (const auto& entry : mainScreen.value_or(QList<MainScreen>())) {
        if (entry.name.isEmpty()) continue;
        for (const auto& known : service.value_or(QList<Service>())) {
            if (known.service != entry.service || known.icon.isEmpty()) continue;
            tiles.append({either(entry.name, entry.nameEn), entry.service, known.icon, entry.status});
        }
    }
    return tiles;
}

QList<QString> ResponseAppConfig::urlWhiteList() const {
    return whiteListAccess && !whiteListAccess->isEmpty() ? *whiteListAccess : defaultWhiteList();
}

const QList<QString>& ResponseAppConfig::defaultWhiteList() { return Settings::shared().urlWhiteList; }

bool ResponseAppConfig::isAllowedUrl(const QString& url) {
    // "https://host" must admit neither "https://host.other" nor "https://host@other".
    static const QRegularExpression endsInHost(R"(^[^/?#]*//[^/?#]+\z)");
    const auto& config = ZPay::shared()->APP_CONFIG.value();
    return std::ranges::any_of(config ? config->urlWhiteList() : defaultWhiteList(), [&](const QString& prefix) {
        if (!prefix.isEmpty() && !url.startsWith(prefix)) return false;
        const auto rest = url.mid(prefix.size());
        return rest.isEmpty() || QString("/?#").contains(rest[0]) || !endsInHost.match(prefix).hasMatch();
    });
}

std::optional<ResponseAppConfig::FeatureData> ResponseAppConfig::featureData() const {
    static const QMap<QString, std::optional<FeatureData> Features::*> byTenant{
        {"AELTRO_APP", &Features::aeltroApp}, {"AELTRO_WEB", &Features::aeltroApp}, {"ZUVELAJOY", &Features::zuvelajoy},
        {"ZUVELAPAY", &Features::zuvelapay},  {"PELTOPAY", &Features::pelto},
    };
    return features.*byTenant.value(ZPay::shared()->TENANT_ID.value_or(""), &Features::other);
}
