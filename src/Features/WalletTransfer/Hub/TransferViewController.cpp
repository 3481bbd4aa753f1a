/*
 * Builds a screen with two menu rows, for wallet and bank transfers, above a table with the latest
 * recipients. A chosen wallet recipient goes to `openLatestRecipient`. A bank recipient needs the
 * bank list first: `openRecipient` goes straight on if a current one is held, and otherwise
 * through `getBankInfo`, and both ways end in `openBankTransfer`.
 */
#include "Features/WalletTransfer/Hub/TransferViewController.h"

#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bases/Recipients/LatestTransferCell.h"
#include "Features/WalletTransfer/Hub/FunctionMenu.h"
#include "Features/WalletTransfer/LatestRecipient.h"
#include "Features/WalletTransfer/Texts.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/Asset.h"
#include "ZuvelaPay.h"

static const Registered<TransferViewController> registered;

static constexpr qsizetype maxTiles = 8;

void TransferViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(*naviBox, NavigationBarView::transparent(String::chuyen_tien()),
                                                   shared(this));
    addMenu();
    // Takes the first 8 entries, or all if there are fewer. This comes before the table gets its
    // delegate, since the row's content and height are both read from this list.
    latestTransfers = Preferences::instance().getLatestTransfers().mid(0, maxTiles);
    separatorView->setHidden(latestTransfers.isEmpty());
    tblContent->setDelegate(shared(this));
}

void TransferViewController::addMenu() {
    const auto add = [this](Route route, const QString& title, const QString& note, ImageAsset icon) {
        const auto menu = loadView<FunctionMenu>();
        // The separator belongs to the wallet row alone, as it stands between the two.
        menu->initView(MultiLangueString::text(title), MultiLangueString::text(note), icon.image(), std::nullopt,
                       route == Route::TRANSFER_WALLET);
        menu->onPressMenu = weakly(this, [this, route] { WireframeService::open(route, std::any(), shared(this)); });
        menuStackView->addArrangedSubview(menu);
    };
    add(Route::TRANSFER_WALLET, StringVi::transfer_wallet_menu_title, StringVi::transfer_wallet_menu_note,
        Asset::ZPayAsset::iconTransferWallet);
    add(Route::TRANSFER_BANK, StringVi::transfer_bank_menu_title, StringVi::transfer_bank_menu_note,
        Asset::ZPayAsset::iconTransferBank);
}

std::shared_ptr<UITableViewCell> TransferViewController::cellForRowAt(UITableView& table, IndexPath) {
    const auto cell = table.dequeueReusableCell<LatestTransferCell>();
    cell->setupData(latestTransfers, true, false, false);
    // The cell hands back a position in the list it was given, so `latestTransfers` must keep its
    // order while the cell shows.
    cell->contactSelected = weakly(this, [this](qsizetype index) { openRecipient(latestTransfers[index]); });
    return cell;
}

double TransferViewController::heightForRowAt(UITableView&, IndexPath) {
    // The height grows by a quarter of a cell for each recipient: 4 give 2 times the cell's
    // height, 8 give 3 times. With none the row collapses to 0.
    return latestTransfers.isEmpty() ? 0 : LatestTransferCell::height * (1 + 0.25 * double(latestTransfers.size()));
}

void TransferViewController::openRecipient(const LastestTransferModel& recipient) {
    const auto& [contact, type] = recipient;
    if (type == LastestTransferType::wallet) return openLatestRecipient(contact, shared(this));
    // A bank entry without its transfer data can't be opened, so the tap does nothing.
    if (!contact.ibft) return;
    const auto& banks = ZPay::shared()->IBFT_BANKS;
    // A list that is missing, empty or no longer current is fetched again.
    const bool isCurrent =
        banks && !banks->isEmpty() && KeychainServices().isMasterDataCurrent(Const::Keychain::BANK_IBFT_INFO);
    isCurrent ? openBankTransfer(*contact.ibft) : getBankInfo(*contact.ibft);
}

void TransferViewController::getBankInfo(const TransferIBFTData& transferInfo) {
    showLoading(true);
    // The callback keeps its own copy of the transfer data, as the answer comes after this method
    // has returned.
    viewModel.fetchIBFTBankInfo(weakly(this, [this, transferInfo](const auto& banks, const auto& error) {
        showLoading(false);
        // The loading sign is taken away before this check, so that no early return leaves it
        // showing.
        if (hasClosed() || isLeftToTheKit(error)) return;
        if (banks) return openBankTransfer(transferInfo);
        // Without banks the screen can't go on with this recipient, so it closes once the alert is
        // answered.
        showAlertTypeSystem(messageOf(error), weakly(this, [this] { dismissViewController(); }));
    }));
}

void TransferViewController::openBankTransfer(const TransferIBFTData& transferInfo) {
    // Reached with the list just fetched or found current, and the mark is renewed in both cases.
    KeychainServices().setMasterDataInfo(Const::Keychain::BANK_IBFT_INFO);
    WireframeService::open(Route::TRANSFER_BANK_INPUT,
                           Dictionary{{"transferInfo", transferInfo}, {"goToTransferBank", true}}, shared(this));
}
