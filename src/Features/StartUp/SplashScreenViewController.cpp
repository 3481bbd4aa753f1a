/*
 * Checks the session when the screen loads, dresses the screen for the merchant and holds the ways
 * in which a flow ends early. viewDidLoad starts appInit only if the needed session values are
 * there. Failures end in endWithInvalidData or showModalTokenInvalid, which choose between leaving
 * at once and showing a last notice.
 */
#include "Features/StartUp/SplashScreenViewController.h"

#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static const Registered<SplashScreenViewController> registered;

void SplashScreenViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    layout();

    const auto phone = Preferences::instance().getStringOrEmpty(PreferencesKey::USER_PHONE);
    const auto& kit = ZPay::shared();
    // Checked from top to bottom, and the notice names only the first gap: with both tenantId and
    // clientKey empty, it says " (tenantId)". The phone may be missing in a wallet app.
    const struct {
        QString value;
        const char* name;
        bool isNeeded = true;
    } session[]{
        {getString(kit->TENANT_ID), " (tenantId)"},
        {getString(kit->BEAR_TOKEN), " (accessToken)"},
        {getString(kit->CLIENT_KEY), " (clientKey)"},
        {phone, " (phone)", !Config::isWalletApp()},
    };
    for (const auto& [value, name, isNeeded] : session)
        if (isNeeded && value.isEmpty())
            return endWithInvalidData(String::missingInfoTitle(), addTextParam(String::invalidDataContent(), name));
    runOnUIThread(this, [this] { appInit(); });
}

// The logo and background belong to the wallet apps, the plain loading indicator to other hosts. A
// merchant that matches no branch below keeps the images the layout came with.
void SplashScreenViewController::layout() {
    const auto merchant = Config::merchant();
    const bool isBranded = Config::isWalletApp();
    bgImage->setHidden(!isBranded);
    logoStackView->setHidden(!isBranded);
    mainLoadingView->setHidden(isBranded);
    mainLoadingView->setColor(ZPColor::loadingColor.color());
    logoLoadingView->setHidden(merchant != MERCHANT::ZuvelaPay);

    const auto show = [this](const ImageAsset& background, const ImageAsset& logo) {
        bgImage->setImage(background.image());
        logoImage->setImage(logo.image());
    };
    if (merchant == MERCHANT::Pelto) {
        show(Asset::SplashScreen::bgPelto, Asset::Logo::logoPelto);
    } else if (merchant == MERCHANT::ZuvelaPay && eventUI == Event::tet) {
        show(Asset::SplashScreen::bgZPTet, Asset::Logo::logoWhiteZPSlashScreen);
        logoSmallLoading->setColor(UIColor::white);
        processingLabel->setTextColor(UIColor::white);
    }
}

// --- The end

// The wallet apps say themselves what is wrong.
void SplashScreenViewController::endWithInvalidData(const QString& title, const std::optional<QString>& content) {
    if (!Config::isWalletApp()) return showModalTokenInvalid(title, content);
    // Set before leaving, so that the flow already carries it when the SDK exits.
    ZPay::shared()->flow->isInValidData = true;
    exitSDK();
}

// The title is used only when no flow was asked for, that is with RouteExport::OTHER; otherwise it
// is dropped and an empty optional goes on in its place.
void SplashScreenViewController::showModalTokenInvalid(const QString& title, const std::optional<QString>& content) {
    const bool hasFlow = ZPay::shared()->flow->exportRouter != RouteExport::OTHER;
    showLastNotice(ModalType::tokenInvalid, hasFlow ? std::nullopt : std::optional(title), content);
}

void SplashScreenViewController::onModalClose() {
    BaseViewController::onModalClose();
    if (modalFrom == ModalType::merchantLinkBank) exitSDK();
}

// Goes straight to the notice and not through endWithInvalidData, so wallet apps show it too.
void SplashScreenViewController::handlerSSLPinning() {
    showModalTokenInvalid(String::missingInfoTitle(), addTextParam(String::invalidDataContent(), " (SSL Pinning)"));
}
