/*
 * Offers the partner banks in a grid and leads from a tap to the linking. The tapped bank is kept,
 * its conditions open in a sheet, and the sheet's submit goes through the PIN check to the linking
 * screen. That screen reports back to onCloseController, which may go on to the top-up.
 */
#include "Features/BankLinking/LinkDirectBankSelectViewController.h"

#include "Features/BankLinking/IntroAddHDBankView.h"
#include "Features/BankLinking/Texts.h"
#include "Features/Bases/Banks/SupportedBanks.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<LinkDirectBankSelectViewController> registered;

void LinkDirectBankSelectViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerBox);
    setTitle(String::linkWithBankAccountTitle());
    directBankCollection->offersInactive = true;
    directBankCollection->isScrollEnabled = true;

    const auto noted = GlobalServices::keychainServices().masterDataInfo(Const::Keychain::BANK_LINK_INFO);
    // The grid appears at once only if a version is noted and the banks are current; otherwise
    // they are loaded first.
    if (noted && noted->version && SupportedBanks::areCurrent()) return showBanks();
    showLoading(true);
    // The result is ignored: after a failed load showBanks still runs, and shows emptyView if
    // there are no banks.
    SupportedBanks::load(whileOpen([this](const auto&) {
        showLoading(false);
        showBanks();
    }));
}

void LinkDirectBankSelectViewController::showBanks() {
    const auto banks = viewModel->directLinkBank();
    directBankCollection->setBanks(banks, whileOpen([this](const auto& bank) { showModalIntroAddHDBank(bank); }));
    emptyView->setHidden(!banks.isEmpty());
}

void LinkDirectBankSelectViewController::showModalIntroAddHDBank(const BankGridView::Bank& bank) {
    // Kept as a copy, because it is needed again after the sheet and the PIN check.
    currentBankSelected = bank;
    const auto intro = loadView<IntroAddHDBankView>();
    intro->setUIByBankShortName(bank.bankShortName);
    // Marks the sheet as this one, for onModalSubmit to recognise.
    modalFrom = ModalType::linkBankHDBank;
    openModal({.title = String::lien_ket() + ' ' + bank.bankShortName,
               .textSubmitButton = String::bat_dau(),
               .textColorHex = ZPColor::textColorButtonFill.colorString(),
               .contentHeight = bank.isHDBank() ? IntroAddHDBankView::heightHDBank : IntroAddHDBankView::heightBIDV,
               .childView = intro,
               .showNaviUnderline = true,
               .gradient = GradientTheme::submitButton()});
}

void LinkDirectBankSelectViewController::onModalSubmit() {
    BaseViewController::onModalSubmit();
    if (modalFrom != ModalType::linkBankHDBank) return;
    // Cleared before the PIN check, so that a later submit isn't taken for this sheet's.
    modalFrom = ModalType::unknow;
    checkHasPasscode(whileOpen(
        [this](bool) { WireframeService::open(Route::LINK_DIRECT_BANK, currentBankSelected, shared(this)); }));
}

void LinkDirectBankSelectViewController::onCloseController(const Dictionary& data) {
    if (hasClosed()) return sendToDelegate(data); // from the top-up: the home doesn't know of the new bank yet
    BaseViewController::onCloseController(data);
    if (!data.contains(Report::openCashIn)) return;
    showLoading(true);
    // Fetches the cards before the top-up opens, and opens it whatever the answer.
    viewModel->getLinkBankCards(whileOpen([this](const auto&, const auto&) {
        showLoading(false);
        // Holds a strong reference, which keeps this controller alive after its dismissal. The
        // top-up gets it as input, and a report arriving then takes the hasClosed branch above.
        dismissViewController(false, [self = shared(this)] {
            WireframeService::open(Route::CASHIN, ScreenInput{{}, self, self});
        });
    }));
}
