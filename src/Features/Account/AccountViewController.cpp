/*
 * Runs the account page: a menu that leads to other pages, the user's name, phone and avatar, and
 * the state of the identity check. Menu rows and version are set up once on loading, while profile
 * and state are read anew whenever the page appears. The verify button leads to a waiting notice
 * or to an invitation, and submitting the invitation starts the KYC flow; `modalFrom` remembers
 * that it was this modal. When another page closes, its report decides whether this one goes on to
 * cash-in.
 */
#include "Features/Account/AccountViewController.h"

#include "Features/Account/PopupWalletNeedKYCView.h"
#include "Features/Account/Texts.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Identity/KycNotices.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Bases/Sheets/NoticeSheet.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Words.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ImageAssetsString.h"
#include "ZuvelaPay.h"

static const Registered<AccountViewController> registered;

// With app 2.1 and SDK 1.4 the text is "1.4" by default, "2.1" for the first merchant tested and
// "2.1 (1.4)" for the second. Outside production the environment's raw value follows after a
// space.
static QString versionText() {
    const auto& app = ZPay::shared()->versionApp;
    auto version = Config::sdkVersion;
    if (Config::merchant() == MERCHANT::Pelto) version = app;
    if (Config::merchant() == MERCHANT::ZuvelaPay) version = app + " (" + version + ")";
    if (Config::environment() != Environment::PROD) version += QString(" ") + rawValue(Config::environment());
    return version;
}

void AccountViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    versionRow->setValue(versionText());
    languageMenu->setValue(MultiLangueString::either<QString>(StringVi::language_vi, "English"));
    setupView();
}

void AccountViewController::setupView() {
    const auto bar = loadView<NavigationBarView>();
    bar->addToParentView(*naviBox, {.title = String::tai_khoan()}, shared(this));
    bar->showBackButton(Config::showHeaderBackBtn());
    loadView<CustomButtonView>()->addToParent(*goKycView, "Xác thực ngay", weakly(this, [this] { onPressKyc(); }));

    // Hidden just when a profile is there and not verified. Without a profile the row stays, as
    // the page behind it can fetch one itself.
    viewInfo->setHidden(ZPay::shared()->userProfile && !viewModel.kycSuccess());
    viewSupport->setHidden(!Config::showSupportCenter());
    languageMenu->setHidden(Config::merchant() != MERCHANT::ZuvelaPay);
    logoutMenu->setHidden(!Config::isWalletApp());
    // A new row needs an entry here to receive taps, and another in the routes of
    // onTapViewHandler() to lead somewhere.
    for (UIView* view : std::initializer_list<UIView*>{&*viewInfo, &*viewManageBank, &*viewSupport, &*viewSecurity,
                                                       &*myQRImageView, &*languageMenu, &*logoutMenu})
        registerTapGesture(*view);
}

void AccountViewController::viewWillAppear() {
    BaseViewController::viewWillAppear();
    updateData();
}

void AccountViewController::updateData() {
    showKycState();
    const auto& profile = ZPay::shared()->userProfile;
    // Without a profile just the KYC state is refreshed; name, phone and QR code stay as they
    // were.
    if (!profile) return;
    const auto fullName = profile->kycInfo ? profile->kycInfo->fullName : std::nullopt;
    labelName->setText(fullName.value_or(Preferences::instance().getStringOrEmpty(PreferencesKey::USER_FULLNAME)));
    labelName->setHidden(labelName->text().isEmpty());
    labelPhone->setText(profile->phone);
    showMyQR(Config::showQRFunction() && profile->kyc && profile->linkBank);
    if (!profile->kyc) return;
    imageAvatar->setHidden(true);
    acronymLabel->setBackgroundColor(ZPColor::xqPrimaryBackground.color());
    acronymLabel->setText(getAcronyms(fullName.value_or("")));
}

void AccountViewController::showKycState() {
    // Waiting excludes verified, so exactly one of the three texts applies. Colour and icon know
    // two cases, and waiting shares the warning look with unverified. The button is left for users
    // who are neither.
    const bool isVerified = viewModel.kycSuccess(), isWaiting = !isVerified && viewModel.kycReview();
    const auto color = hex2UIColor(isVerified ? "4DD077" : "FDB913");
    labelStatus->setText(isVerified  ? String::da_xac_thuc()
                         : isWaiting ? String::cho_dinh_danh()
                                     : String::chua_dinh_danh());
    labelStatus->setTextColor(color);
    iconStatus->setImage(
        UIImage::named(isVerified ? ImageAssetsString::success_64 : ImageAssetsString::v2_con_warning_template_16_16));
    iconStatus->setTintColor(color);
    goKycView->setHidden(isVerified || isWaiting);
}

void AccountViewController::onTapViewHandler(UIView& mView) {
    // Logging out has no route, so it must be caught before the lookup.
    if (&mView == &*logoutMenu) return confirmExit();
    const QHash<const UIView*, Route> routes{
        {&*viewInfo, Route::ACCOUNT_INFORMATION}, {&*viewManageBank, Route::MANAGE_LINK_BANK},
        {&*viewSupport, Route::SUPPORT},          {&*viewSecurity, Route::MANAGE_SERCURITY},
        {&*myQRImageView, Route::MY_QR_CODE},     {&*languageMenu, Route::CHANGE_LANGUAGE}};
    // For a view that isn't in the table, the lookup gives a default Route and not an error.
    WireframeService::open(routes[&mView], {}, shared(this));
}

// The host signs in anew with its next call.
void AccountViewController::confirmExit() {
    // The popup gets this as its callback: until it runs, both tokens stay stored.
    WireframeService::openModal(ModalServiceType::confirmPopup{whileOpen([this] {
        for (const auto token : {PreferencesKey::BEAR_TOKEN, PreferencesKey::REFRESH_TOKEN})
            Preferences::instance().clear(token);
        ZPay::shared()->flow->isFlowComplete = true;
        exitSDK();
    })});
}

void AccountViewController::onPressKyc() {
    // The status may have changed since the page was drawn, so the labels are refreshed before a
    // notice is chosen.
    withKycStatus(*this, [this] {
        showKycState();
        viewModel.kycReview() ? showModalWaitKyc(*this) : showModalNeedKyc();
    });
}

void AccountViewController::showModalNeedKyc() {
    // Set before the modal opens, because onModalSubmit() acts on no other value.
    modalFrom = ModalType::needKyc;
    openModal(noticeWith<PopupWalletNeedKYCView>(String::dinh_danh()));
}

void AccountViewController::onModalSubmit() {
    if (modalFrom != ModalType::needKyc) return;
    // Reset before the flow starts, so that a later submit from another modal doesn't start it
    // again.
    modalFrom = ModalType::unknow;
    showFlowKyc();
}

void AccountViewController::onCloseController(const Dictionary& data) {
    // A report that sets this to false ends the handling here: neither the base class nor cash-in
    // gets its turn.
    if (value<bool>(data, Report::popTopHome) == false) return;
    BaseViewController::onCloseController(data);
    if (!data.contains(Report::openCashIn)) return;
    showLoading(true);
    // The result is ignored, so cash-in opens even when the cards couldn't be loaded.
    viewModel.getLinkBankCards(whileOpen([this](const auto&, const auto&) {
        showLoading(false);
        WireframeService::open(Route::CASHIN, {}, shared(this));
    }));
}
