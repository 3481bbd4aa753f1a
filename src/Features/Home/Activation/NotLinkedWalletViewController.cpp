/*
 * Introduces the wallet in up to three pages and links or activates it when the button is pressed.
 * The migrateNimbrel input, read in viewDidLoad before anything that depends on it, limits the
 * screen to one page and changes the button's text. onPressContinue picks the request by tenant,
 * and answered either closes the screen or shows the error.
 */
#include "Features/Home/Activation/NotLinkedWalletViewController.h"

#include "Cores/Networking/KitWideError.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Home/Terms/TermsSentence.h"
#include "Features/Home/Texts.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Stores/PreferencesKey.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<NotLinkedWalletViewController> registered;

static QString branded(const QString& text) { return addTextParam(MultiLangueString::text(text), Config::brandName()); }

void NotLinkedWalletViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerView);
    setTitle(String::vi_thanh_toan());
    showBackButton(true);

    // A missing input counts as false, since only a present true equals true.
    migrateNimbrel = inputValue<bool>("migrateNimbrel") == true;
    pageControl->setHidden(migrateNimbrel);
    pagerScrollView->setUserInteractionEnabled(!migrateNimbrel);
    pagerScrollView->scrollViewDidScroll = weakly(this, [this] { showPage(); });
    loadView<CustomButtonView>()->addToParent(*submitButtonView,
                                              migrateNimbrel ? String::tiep_tuc() : String::lien_ket_vi_de_thanh_toan(),
                                              whileOpen([this] { onPressContinue(); }));
}

// After the base has translated the texts, which drops their attributes.
void NotLinkedWalletViewController::viewWillAppear() {
    BaseViewController::viewWillAppear();
    showTermsSentence(*lblTerm);
    showPage();
}

void NotLinkedWalletViewController::showPage() {
    // The pairs hold references, not copies, so each text must outlive this call; a temporary
    // string here would dangle.
    const std::pair<const QString&, const QString&> pages[]{
        {StringVi::welcomeToZP1Title, migrateNimbrel ? StringVi::welcomeToZP1Desc : StringVi::welcomeToZP4Desc},
        {StringVi::welcomeToZP2Title, StringVi::welcomeToZP2Desc},
        {StringVi::welcomeToZP3Title, StringVi::welcomeToZP3Desc},
    };
    const double width = pagerScrollView->frame().width();
    // Before layout the width can be 0, and the current page then stays. The quotient is cut, not
    // rounded: at a width of 375, an offset of 560 gives 1.49 and so page 1. The step through
    // float lifts a tiny shortfall such as 1.99999999999 to 2, so a page that is fully reached
    // counts.
    if (width > 0) pageControl->setCurrentPage(int(float(pagerScrollView->contentOffset().x() / width)));
    const auto& [title, description] = pages[pageControl->currentPage()];
    lblTitle->setText(branded(title));
    lblDescription->setText(branded(description));
}

void NotLinkedWalletViewController::onPressContinue() {
    const auto& tenant = ZPay::shared()->TENANT_ID;
    const bool isAirline = tenant == rawValue(TenantXQID::XQ_WEB) || tenant == rawValue(TenantXQID::XQ_APP);
    const auto callback = whileOpen([this](bool isDone, const auto& error) { answered(isDone, error); });
    showLoading(true);
    // Tenants other than the two XQ ones have a single request, and migrateNimbrel makes no
    // difference to it.
    if (!isAirline) return viewModel->updateActiveWalletMerchant(callback);
    migrateNimbrel ? viewModel->updateMigrateAeltro(callback) : viewModel->updateLinkAeltro(callback);
}

void NotLinkedWalletViewController::answered(bool isDone, const std::optional<AppError>& error) {
    showLoading(false);
    if (isDone) {
        // Set before closing, so that whoever hears of the close already finds the new state.
        ZPay::shared()->flow->isFirstTimeOpen = false;
        return close(false);
    }
    // Of these, and of a missing network, the whole kit hears.
    if (!error || isLeftToTheKit(error)) return;
    // An error without a message of its own gets the general text.
    showAlertTypeSystem(error->errMessage.value_or(String::da_co_loi_trong_qua_trinh_xu_ly()));
}

void NotLinkedWalletViewController::close(bool isBack) {
    // Nothing is dismissed or reported once the screen is no longer open.
    if (!isOpen()) return;
    dismissViewController(!isBack, [this, isBack] {
        // Sent from the callback given to dismissViewController rather than ahead of the call. The
        // report names this class as the origin, and after a successful link onBackPress is false.
        sendToDelegate({{rawValue(PreferencesKey::BACK_FROM), className()}, {Report::onBackPress, isBack}});
    });
}
