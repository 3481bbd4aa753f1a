/*
 * Puts a payment code on a card and lets the user save it, share it or copy the account number.
 * The fixed parts are laid out first, then the shared user profile is read: a code found there is
 * shown at once, otherwise one is requested, shown, and followed by a profile refresh for the bank
 * account. Both paths draw through showCode, whose result tells whether there was anything to
 * draw. Problems with the code end up in one notice label, while the outcome of copying, saving
 * and sharing is told in toasts.
 */
#include "Features/Account/MyQr/MyQrViewController.h"

#include "Features/Account/Texts.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Platform/Devices/PhotoLibrary.h"
#include "Platform/Devices/QRCode.h"
#include "Platform/Devices/UIPasteboard.h"
#include "Platform/Foundation/URL.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/UIImage+Base64.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"
#include "Supports/Theme/ImageAssetsString.h"
#include "Supports/Theme/TenantImages.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

#include <QRandomGenerator>

static const Registered<MyQrViewController> registered;

static constexpr double cardScale = 5; // of the picture that is saved or shared

void MyQrViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    layout();
    binding();
}

void MyQrViewController::layout() {
    loadView<NavigationBarView>()->addToParentView(
        *naviBox, NavigationBarView::transparent(String::my_qr_title(), "kyc_info_template"), shared(this));
    using namespace Asset::MyQr;
    const std::array backgrounds{myqrBG_1, myqrBG_2, myqrBG_3, myqrBG_4, myqrBG_5};
    // The bound yields 0 to 4, so 0 picks myqrBG_1 and 4 picks myqrBG_5. It has to follow the
    // length of the array when pictures are added or removed.
    myQrBgView->setImage(UIImage::named(backgrounds[QRandomGenerator::global()->bounded(5u)].name));
    titleLabel->setText(addTextParam(String::my_qr_desc(), Config::brandName()));
    iconCenterView->setImage(UIImage::named(getCircleIconWalletByPartner().name));

    const bool isOperator = Config::merchant() == MERCHANT::ZuvelaPay;
    partnerLogo->setImage(UIImage::named(getLogoByPartner().name));
    partnerLogo->setStyle("maxWidth", isOperator ? 196 : 87.69);
    partnerLogo->setStyle("marginTop", isOperator ? 0 : 4);

    addButton(*downloadView, String::download_title(), "ic_download", &MyQrViewController::onPressDownload);
    addButton(*shareView, String::share_title(), "ic_share_2", &MyQrViewController::onPressShare);
    registerTapGesture(*copyView);
}

// Takes the handler as a member function pointer, so the buttons share one theme and differ only
// in box, title, icon and action.
void MyQrViewController::addButton(UIView& box, const QString& title, const QString& icon,
                                   void (MyQrViewController::*action)()) {
    const auto color = ZPColor::defaultTextButton.color();
    loadView<CustomButtonView>()->addToParent(
        box, title, weakly(this, [=, this] { (this->*action)(); }), CustomButtonView::type_0,
        CustomButtonView::Theme{
            .textColor = color, .borderColor = color, .borderWidth = 1, .borderRadius = 8, .leftImageIcon = icon});
}

// --- The code

void MyQrViewController::binding() {
    const auto& profile = ZPay::shared()->userProfile.value();
    // Without a profile the screen stops at the notice, and no code is requested.
    if (!profile) return showNotice(addTextParam(String::invalidDataContent(), " (Profile)"));
    if (profile->kycInfo) nameLabel->setText(profile->kycInfo->fullName);
    phoneLabel->setText(profile->phone);
    // True also covers a text that could not be drawn, which showCode reports itself. A new code
    // is requested only when the profile has neither a readable picture nor a text.
    if (showCode({profile->qrInfo, profile->qrImage})) return showAccount(profile);

    showLoading(true);
    myQRModel.generateQR(whileOpen([this](const auto& code, const std::optional<AppError>& error) {
        showLoading(false);
        if (code) return generated(*code);
        if (!isLeftToTheKit(error)) showNotice(messageOf(error) + " (Sever)");
    }));
}

// The account number comes with the next profile.
void MyQrViewController::generated(const GenerateQR::ResponseGenerateQR& code) {
    // Only the text is kept in the shared profile, which is enough for showCode to draw the code
    // from it later. The edit does nothing if there is no profile by now.
    ZPay::shared()->userProfile.edit([&](auto& profile) {
        if (profile) profile->qrInfo = code.qrInfo;
    });
    if (!showCode(code)) showNotice(String::da_co_loi_xay_ra_vui_long_thu_lai_sau() + " (Data)");
    smallLoadingQrInfoView->setHidden(false);
    // The small loading sign stays on through the half second and the refresh after it. The
    // refresh's error is dropped: showAccount runs either way and keeps the row hidden when no
    // account number came.
    delay(this, 500ms, whileOpen([this] {
              myQRModel.refreshUserProfile(weakly(this, [this](const auto& profile, const auto&) {
                  smallLoadingQrInfoView->setHidden(true);
                  showAccount(profile);
              }));
          }));
}

bool MyQrViewController::showCode(const GenerateQR::ResponseGenerateQR& code) {
    // The picture has precedence, and the text is drawn only when no picture can be decoded. With
    // neither, the method returns before it touches a view, so the caller decides what happens
    // next.
    auto image = convertBase64ToImage(code.qrImage.value_or(""));
    if (!image && code.qrInfo.value_or("").isEmpty()) return false;
    // The text is present and not empty here, because the test above has returned for the other
    // cases.
    if (!image) image = QRCode::draw(*code.qrInfo);
    myQrImageView->setImage(image);
    // The code, its centre icon and the two buttons appear and vanish together, so the buttons are
    // not offered for a card without a code.
    for (UIView* view : std::initializer_list<UIView*>{&*myQrImageView, &*iconCenterView, &*downloadView, &*shareView})
        view->setHidden(!image);
    // An earlier notice is cleared first, since the next line may put up a new one.
    noticeLabel->setHidden(true);
    if (!image) showNotice(String::da_co_loi_xay_ra_vui_long_thu_lai_sau() + " (Lib)");
    return true;
}

void MyQrViewController::showNotice(const QString& notice) {
    noticeLabel->setText(notice);
    noticeLabel->setHidden(false);
}

void MyQrViewController::showAccount(const std::optional<ResponseProfile>& profile) {
    const auto account = profile ? profile->virtualAccount : std::nullopt;
    // The account number decides whether the row shows; the bank is optional. A bank with the
    // short name ABC is filled in as "(ABC)", an unknown one as an empty text.
    qrInfoStackView->setHidden(!account || !account->accNo);
    if (qrInfoStackView->isHidden()) return;
    const auto bank = ZPay::shared()->getSupportBank(account->bankId.value_or(""));
    accNoLabel->setText(account->accNo);
    bankNameLabel->setText(
        addTextParam(String::my_qr_bank_linked(), bank ? "(" + bank->bankShortName + ")" : QString()));
}

// --- What the user does with it

void MyQrViewController::copyIdPress() {
    UIPasteboard::setString(accNoLabel->text());
    // The clipboard is read back, because setting it gives no result here that tells whether the
    // text arrived.
    if (UIPasteboard::string() == accNoLabel->text())
        return showToast({.message = String::my_qr_bank_account_copied_title()});
    showToast({ImageAssetsString::fail_64, String::my_qr_bank_account_copied_fail_title()});
}

void MyQrViewController::onPressDownload() {
    // The card is rendered anew from the live view at each press. The callback's error doubles as
    // the message: its text if there is one, otherwise the confirmation.
    UIImageWriteToSavedPhotosAlbum(UIImage(qrBoxView->image(cardScale)), whileOpen([this](const auto& error) {
                                       showToast({.message = error.value_or(String::my_qr_saved())});
                                   }));
}

void MyQrViewController::onPressShare() {
    ZPay::shared()->showShareAction(UIImage(qrBoxView->image(cardScale)),
                                    whileOpen([this] { showToast({.message = String::chia_se_thanh_cong()}); }));
}

void MyQrViewController::onRightButtonPress() {
    // The same text fills the message's parameter and is passed as attributedContent, so the part
    // to be set apart matches the message word for word.
    const auto partners = String::my_qr_info_cooperate_param();
    showModalAlertV2({.image = "my_qr_info_scan_img",
                      .message = addTextParam(String::my_qr_info_cooperate_content(), partners),
                      .attributedContent = partners,
                      .textSubmit = String::understood_button_title(),
                      .showCloseButton = false});
}
