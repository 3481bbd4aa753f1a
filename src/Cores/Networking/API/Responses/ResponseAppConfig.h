#pragma once

#include "Cores/Networking/API/Responses/ResponseBillProvider.h"
#include "Cores/Networking/DecodedArray.h"
#include "Platform/Foundation/RawValue.h"

// What a configured service's `status` text can say.
enum class StatusConfig { ACTIVE, INACTIVE, MAINTAIN };
constexpr auto rawValues(StatusConfig) { return std::to_array({"ACTIVE", "INACTIVE", "MAINTAIN"}); }

// The remote configuration: which services, banners, topics and filters to show, what each tenant may use, and the
// amount limits. Members that depend on the language or the tenant read the session at every call.
struct ResponseAppConfig {
    // One entry of the service catalogue.
    struct Service {
        QString name;
        QString service;
        QString icon;
        QString enterBillCode;
        std::optional<ResponseBillProvider> provider;
        std::optional<ResponseBillProvider> childProvider;

        static void fields(auto& json, auto& service) {
            json("service", service.service);
            json("name", service.name);
            json("icon", service.icon);
        }
    };

    struct SubService {
        QString order;
        QString name;
        QString nameEn;
        QString service;
        QString status;
        QString type;
        QString enterBillCode;
        std::optional<ResponseBillProvider> provider;
        std::optional<ResponseBillProvider> childProvider;

        QString languageName() const;

        static void fields(auto& json, auto& service) {
            json("order", service.order);
            json("status", service.status);
            json("service", service.service);
            json("name", service.name);
            json("nameEn", service.nameEn);
            json("type", service.type);
        }
    };

    // One entry of the wallet home's utility area.
    struct MainScreen {
        QString order;
        QString name;
        QString nameEn;
        QString service;
        QString status;
        QString type;
        std::optional<QList<SubService>> subSerivce;

        static void fields(auto& json, auto& entry) {
            json("order", entry.order);
            json("name", entry.name);
            json("nameEn", entry.nameEn);
            json("service", entry.service);
            json("status", entry.status);
            json("type", entry.type);
            json("subSerivce", entry.subSerivce);
        }
    };

    // One entry of the utilities hub.
    struct DetailScreen {
        std::optional<QString> order;
        std::optional<QString> name;
        std::optional<QString> nameEn;
        std::optional<QString> status;
        std::optional<QString> type;
        std::optional<QList<SubService>> subSerivce;
        std::optional<QString> service;

        QString languageName() const;

        static void fields(auto& json, auto& entry) {
            json("order", entry.order);
            json("name", entry.name);
            json("nameEn", entry.nameEn);
            json("status", entry.status);
            json("type", entry.type);
            json("subSerivce", entry.subSerivce);
            json("service", entry.service);
        }
    };

    // One tile of the wallet home.
    struct Utility {
        QString name;
        QString service;
        QString icon;
        QString status;

        bool operator==(const Utility&) const = default;
    };

    // One topic set of the support-ticket form.
    struct TicketSupportScreen {
        QString id;
        QString topic;
        std::optional<QList<QString>> services;
        QList<QString> issues;

        static void fields(auto& json, auto& screen) {
            json("id", screen.id);
            json("topic", screen.topic);
            json("services", screen.services);
            json("issues", screen.issues);
        }
    };

    // One filter choice of the transaction history.
    struct ReportFilter {
        QString order;
        QString title;
        QString titleEn;
        QString serviceCode;

        QString titleByLanguage() const;

        static void fields(auto& json, auto& filter) {
            json("order", filter.order);
            json("title", filter.title);
            json("titleEn", filter.titleEn);
            json("serviceCode", filter.serviceCode);
        }
    };

    struct TopBanner {
        QString img;
        QString imgEn;
        QString action;

        QString imgBanner() const;

        static void fields(auto& json, auto& banner) {
            json("img", banner.img);
            json("imgEn", banner.imgEn);
            json("action", banner.action);
        }
    };

    struct CenterBanner {
        QString img;
        QString action;

        static void fields(auto& json, auto& banner) {
            json("img", banner.img);
            json("action", banner.action);
        }
    };

    // The colours and state banners of one partner. Colours are texts such as "#333333".
    struct BannerData {
        Lenient<QString> textColor;
        Lenient<QString> unVerify;
        Lenient<QString> waitVerify;
        Lenient<QString> unLinkBank;
        Lenient<QString> error;
        Lenient<QString> btMainBg;
        Lenient<QString> btMainText;
        Lenient<QString> btKycBg;
        Lenient<QString> btKycText;
        Lenient<QString> btDefaultBg;
        Lenient<QString> btDefaultText;
        Lenient<QString> tenantColor;
        QString partnerId;

        void setKey(const QString& key) { partnerId = key; }

        static void fields(auto& json, auto& data) {
            json("textColor", data.textColor);
            json("unVerify", data.unVerify);
            json("waitVerify", data.waitVerify);
            json("unLinkBank", data.unLinkBank);
            json("error", data.error);
            json("btMainBg", data.btMainBg);
            json("btMainText", data.btMainText);
            json("btKycBg", data.btKycBg);
            json("btKycText", data.btKycText);
            json("btDefaultBg", data.btDefaultBg);
            json("btDefaultText", data.btDefaultText);
            json("tenantColor", data.tenantColor);
        }
    };

    struct ImageData {
        QList<TopBanner> topBanner;
        QList<CenterBanner> centerBanner;
        DecodedArray<BannerData> tenants;

        // The entry of the session's tenant, else the one named "DEFAULT".
        std::optional<BannerData> bannerData() const;

        static void fields(auto& json, auto& image) {
            json("topBanner", image.topBanner);
            json("centerBanner", image.centerBanner);
            json("tenants", image.tenants);
        }
    };

    // The state of each feature: "ACTIVE" is on, anything else is off.
    struct FeatureData {
        QString ekycLiveness;
        QString IBFT;
        QString merchantHosted;
        QString fastpay;

        static void fields(auto& json, auto& data) {
            json("ekycLiveness", data.ekycLiveness);
            json("IBFT", data.IBFT);
            json("merchantHosted", data.merchantHosted);
            json("fastpay", data.fastpay);
        }
    };

    struct Features {
        std::optional<FeatureData> aeltroApp;
        std::optional<FeatureData> zuvelajoy;
        std::optional<FeatureData> zuvelapay;
        std::optional<FeatureData> pelto;
        std::optional<FeatureData> other;

        static void fields(auto& json, auto& features) {
            json("AELTRO_APP", features.aeltroApp);
            json("ZUVELAJOY", features.zuvelajoy);
            json("ZUVELAPAY", features.zuvelapay);
            json("PELTOPAY", features.pelto);
            json("DEFAULT", features.other);
        }
    };

    struct LimitData {
        qint64 min = 0;
        qint64 max = 0;

        static void fields(auto& json, auto& limit) {
            json("min", limit.min);
            json("max", limit.max);
        }
    };

    struct LimitConfig {
        std::optional<LimitData> cashIn;
        std::optional<LimitData> cashOut;
        std::optional<LimitData> transferMoney;
        std::optional<LimitData> transferIBFT;

        static void fields(auto& json, auto& limits) {
            json("CASHIN", limits.cashIn);
            json("CASHOUT", limits.cashOut);
            json("TRANSFER_MONEY", limits.transferMoney);
            json("TRANSFER_IBFT", limits.transferIBFT);
        }
    };

    struct BankMessage {
        std::optional<QString> vn;
        std::optional<QString> en;

        QString messageByLanguage() const;

        static void fields(auto& json, auto& message) {
            json("vn", message.vn);
            json("en", message.en);
        }
    };

    struct BankAccountAttribute {
        std::optional<BankMessage> hdb;
        std::optional<BankMessage> bidv;

        static void fields(auto& json, auto& attribute) {
            json("HDB", attribute.hdb);
            json("BIDV", attribute.bidv);
        }
    };

    // What to tell the user about a bank account number, by the rule that it breaks.
    struct BankAccountInline {
        std::optional<BankAccountAttribute> wrongMinCharacter;
        std::optional<BankAccountAttribute> maxCharacter;
        std::optional<BankAccountAttribute> format;
        std::optional<BankAccountAttribute> unique;

        static void fields(auto& json, auto& rules) {
            json("WRONG_MIN_CHARACTER", rules.wrongMinCharacter);
            json("MAX_CHARACTER", rules.maxCharacter);
            json("FORMAT", rules.format);
            json("UNIQUE", rules.unique);
        }
    };

    std::optional<ImageData> image;
    std::optional<QList<Service>> service;
    std::optional<QList<MainScreen>> mainScreen;
    std::optional<QList<DetailScreen>> detailScreen;
    std::optional<QList<QString>> whiteListAccess;
    std::optional<QList<TicketSupportScreen>> ticketSupportScreen;
    Features features;
    std::optional<LimitConfig> limitConfig;
    std::optional<QList<ReportFilter>> reportFilter;
    std::optional<bool> hashPassword;
    std::optional<BankAccountInline> bankAccountInline;

    // The wallet home's tiles: each main-screen entry with the icon that the catalogue has for its service.
    QList<Utility> utilities() const;

    // The address prefixes that the in-app web views may open.
    QList<QString> urlWhiteList() const;
    static const QList<QString>& defaultWhiteList();
    // By the list of the session's configuration, or by the default one while there is none.
    static bool isAllowedUrl(const QString& url);

    // The switches of the session's tenant.
    std::optional<FeatureData> featureData() const;

    static void fields(auto& json, auto& config) {
        json("image", config.image);
        json("service", config.service);
        json("mainScreen", config.mainScreen);
        json("detailScreen", config.detailScreen);
        json("urlWhiteList", config.whiteListAccess);
        json("ticketSupportScreen", config.ticketSupportScreen);
        json("features", config.features);
        json("limitConfig", config.limitConfig);
        json("reportFilter", config.reportFilter);
        json("hashPassword", config.hashPassword);
        json("bankAccountInline", config.bankAccountInline);
    }
};
