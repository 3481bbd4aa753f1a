#include "Features/BankLinking/LinkDirectBankSelectViewController.h"

#include "Features/BankLinking/IntroAddHDBankView.h"
#include "Features/Bases/Rows/TransferSupportBankCell.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/GlobalServices.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static const Registered<LinkDirectBankSelectViewController> registered;

void LinkDirectBankSelectViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerBox);
    setTitle(MultiLangueString::text(StringVi::linkWithBankAccountTitle));
    directBankCollection->layout.minimumLineSpacing = directBankCollection->layout.minimumInteritemSpacing = 0;
    directBankCollection->setDelegate(shared(this));

    const auto& keychain = GlobalServices::keychainServices();
    const auto noted = keychain.masterDataInfo(Const::Keychain::BANK_LINK_INFO);
    const bool isCurrent = noted && noted->version && keychain.isMasterDataCurrent(Const::Keychain::BANK_LINK_INFO);
    if (isCurrent && !ZPay::shared()->supportBanks().isEmpty()) return showBanks();
    showLoading(true);
    viewModel->getSupportBankList(whileOpen([this](const auto& banks, const auto&) {
        showLoading(false);
        if (banks) GlobalServices::keychainServices().setMasterDataInfo(Const::Keychain::BANK_LINK_INFO);
        showBanks();
    }));
}

void LinkDirectBankSelectViewController::showBanks() {
    supportBanks = viewModel->directLinkBank();
    directBankCollection->reloadData();
}

std::shared_ptr<UICollectionViewCell> LinkDirectBankSelectViewController::cellForItemAt(UICollectionView& grid,
                                                                                        qsizetype item) {
    const auto tile = grid.dequeueReusableCell<TransferSupportBankCell>();
    tile->setData(supportBanks[item]);
    tile->setUserInteractionEnabled(true); // a dimmed bank can be linked too
    return tile;
}

std::optional<QSizeF> LinkDirectBankSelectViewController::sizeForItemAt(UICollectionView& grid, qsizetype) {
    return QSizeF(grid.frame().width() / 4, TransferSupportBankCell::height);
}

void LinkDirectBankSelectViewController::didSelectItemAt(UICollectionView& grid, qsizetype item) {
    if (const auto tile = std::static_pointer_cast<TransferSupportBankCell>(grid.cellForItem(item)))
        tile->doTapAnimation();
    currentBankSelected = supportBanks[item];
    showModalIntroAddHDBank();
}

void LinkDirectBankSelectViewController::showModalIntroAddHDBank() {
    const auto intro = loadView<IntroAddHDBankView>();
    intro->setUIByBankShortName(currentBankSelected.bankShortName);
    modalFrom = ModalType::linkBankHDBank;
    openModal({.title = MultiLangueString::text(StringVi::linkTitle) + ' ' + currentBankSelected.bankShortName,
               .textSubmitButton = String::bat_dau(),
               .textColorHex = ZPColor::textColorButtonFill.colorString(),
               .contentHeight =
                   currentBankSelected.isHDBank() ? IntroAddHDBankView::heightHDBank : IntroAddHDBankView::heightBIDV,
               .childView = intro,
               .showNaviUnderline = true,
               .gradient = GradientTheme::submitButton()});
}

void LinkDirectBankSelectViewController::onModalSubmit() {
    BaseViewController::onModalSubmit();
    if (modalFrom != ModalType::linkBankHDBank) return;
    modalFrom = ModalType::unknow;
    checkHasPasscode(whileOpen(
        [this](bool) { WireframeService::open(Route::LINK_DIRECT_BANK, currentBankSelected, shared(this)); }));
}

void LinkDirectBankSelectViewController::onCloseController(const Dictionary& data) {
    BaseViewController::onCloseController(data);
    if (!data.contains("openCashIn")) return;
    showLoading(true);
    viewModel->getLinkBankCards(whileOpen([this](const auto&, const auto&) {
        showLoading(false);
        dismissViewController(false, [self = shared(this)] {
            WireframeService::open(Route::CASHIN, ScreenInput{{}, self, self});
        });
    }));
}
