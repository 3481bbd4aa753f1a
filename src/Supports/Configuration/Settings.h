#pragma once

#include <QList>
#include <QString>

// What differs from build to build: read once from the kit's bundle, see KIT_SETTINGS in CMakeLists.txt. A member that
// the file leaves out keeps the value given here.
struct Settings {
    static Settings& shared();

    // Scheme and host, without a slash at the end. One that contains "uat" is a test environment.
    QString apiBase;
    // Mixed into the signature of every request.
    QString sdkKey;
    // Base64 of the SHA-256 digest of a public key: that of the third certificate in the back end's verified chain, as a
    // rule the root, which must be an RSA key of 2048 bits. Without it every request is refused.
    QString publicKeyPin;
    QString checkoutDemoBase;
    QString storePage;       // of the wallet app, which users share
    QString peltoSite;       // which the cinema's users share in its place when they invite someone
    QString partnerBankPage; // about its online payments
    QString supportEmail;
    QString hotline;
    QString faqPage;
    // What the support prototype shows.
    QString sampleSupportPhone;
    QString samplePicture;
    // The operator's site, with a slash at the end. It has to be on the white list.
    QString homePage;
    QString sampleNotificationIcon;
    // The address prefixes that web views may open while the remote configuration names none: the operator's site, its
    // payment notifications in production and in test, and the partner bank's site.
    QList<QString> urlWhiteList;

    bool showCenterBanner = false;
    bool showInternationalCard = false;
    bool showTopBanner = true;
    bool showUtilites = true;
    bool showCropKycImage = true;
    bool onlyTransferWallet = false;
    bool isHardcode = false;
    qint64 minNapasLimit = 10000;
    qint64 maxPaymentLimit = 1999999999;
    qint64 minDefaultLimit = 1000;
    qint64 maxDefaultLimit = 100000000;
    qint64 limitEditNote = 100;

    static void fields(auto& json, auto& settings) {
        json("apiBase", settings.apiBase);
        json("sdkKey", settings.sdkKey);
        json("publicKeyPin", settings.publicKeyPin);
        json("checkoutDemoBase", settings.checkoutDemoBase);
        json("storePage", settings.storePage);
        json("peltoSite", settings.peltoSite);
        json("partnerBankPage", settings.partnerBankPage);
        json("supportEmail", settings.supportEmail);
        json("hotline", settings.hotline);
        json("faqPage", settings.faqPage);
        json("sampleSupportPhone", settings.sampleSupportPhone);
        json("samplePicture", settings.samplePicture);
        json("homePage", settings.homePage);
        json("sampleNotificationIcon", settings.sampleNotificationIcon);
        json("urlWhiteList", settings.urlWhiteList);
        json("showCenterBanner", settings.showCenterBanner);
        json("showInternationalCard", settings.showInternationalCard);
        json("showTopBanner", settings.showTopBanner);
        json("showUtilites", settings.showUtilites);
        json("showCropKycImage", settings.showCropKycImage);
        json("onlyTransferWallet", settings.onlyTransferWallet);
        json("isHardcode", settings.isHardcode);
        json("minNapasLimit", settings.minNapasLimit);
        json("maxPaymentLimit", settings.maxPaymentLimit);
        json("minDefaultLimit", settings.minDefaultLimit);
        json("maxDefaultLimit", settings.maxDefaultLimit);
        json("limitEditNote", settings.limitEditNote);
    }
};
