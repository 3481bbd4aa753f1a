#include "Features/BankTransfer/TransferBankViewController.h"

#include "Features/BankTransfer/TransferBankBar.h"
#include "Features/BankTransfer/TransferListBankCell.h"
#include "Features/Bases/Banks/AddLinkCardSearchNotFoundCell.h"
#include "Features/Bases/Recipients/LatestTransferCell.h"
#include "Supports/Extensions/UIView+Appearance.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Stores/Preferences.h"
#include "ZuvelaPay.h"

static const Registered<TransferBankViewController> registered;

void TransferBankViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    isPicker = inputValue<bool>("hideTranslate") == true;
    latestTransfers = Preferences::instance().getLatestTransfers();
    latestTransfers.removeIf([](const auto& transfer) { return transfer.type != LastestTransferType::bank; });

    addTransferBankBar(*this, *naviBox, InfoButton::Shown);
    setFaintShadow(*scanQrView, UIColor::black, 4);
    registerTapGesture(*scanQrView);
    searchField->onSearchChange = weakly(this, [this] { showBanks(); });
    tblContent->setDelegate(shared(this));
    loadBanks();
}

void TransferBankViewController::loadBanks() {
    const auto take = [this](const std::optional<QList<Bank>>& banks) {
        if (banks) cellBankData = *banks;
        showBanks();
    };
    if (const auto banks = viewModel->currentBanks()) return take(banks);
    showLoading(true);
    viewModel->refreshBanks(whileOpen([=, this](const auto& banks, const auto&) {
        showLoading(false);
        take(banks);
    }));
}

void TransferBankViewController::showBanks() {
    shownBanks = searchField->isSearching() ? viewModel->doSearchBank(searchField->text()) : cellBankData;
    tblContent->reloadData();
}

// --- The table

TransferBankViewController::Row TransferBankViewController::rowAt(IndexPath at) const {
    if (searchField->isSearching()) return shownBanks.isEmpty() ? Row::NotFound : Row::Banks;
    return at.row == 0 ? Row::Latest : Row::Banks;
}

double TransferBankViewController::heightForRowAt(UITableView& table, IndexPath at) {
    const auto row = rowAt(at);
    if (row == Row::NotFound) return AddLinkCardSearchNotFoundCell::height;
    if (row == Row::Latest) return isPicker ? 0 : latestTransfers.isEmpty() ? 60 : LatestTransferCell::height - 10;
    const bool hasFoundFew = searchField->isSearching() && shownBanks.size() <= 4;
    return hasFoundFew ? table.frame().height() : TransferListBankCell::heightFor(shownBanks.size());
}

std::shared_ptr<UITableViewCell> TransferBankViewController::cellForRowAt(UITableView& table, IndexPath at) {
    const auto row = rowAt(at);
    if (row == Row::NotFound) return table.dequeueReusableCell<AddLinkCardSearchNotFoundCell>();
    if (row == Row::Latest) return latestRow(table);
    const auto cell = table.dequeueReusableCell<TransferListBankCell>();
    cell->bankCollectionView->setBanks(shownBanks, weakly(this, [this](const Bank& bank) { choose(bank); }));
    return cell;
}

std::shared_ptr<UITableViewCell> TransferBankViewController::latestRow(UITableView& table) {
    const auto cell = table.dequeueReusableCell<LatestTransferCell>();
    cell->setupData(latestTransfers, true, true, true);
    cell->contactSelected = weakly(this, [this](qsizetype index) { chooseLatest(index); });
    cell->beneficiary =
        weakly(this, [this] { WireframeService::open(Route::BENEFICIARY_DIRECTORY, {}, shared(this)); });
    return cell;
}

// --- The ways on

void TransferBankViewController::choose(const Bank& bank) {
    if (!isPicker) return WireframeService::open(Route::TRANSFER_BANK_INPUT, bank, shared(this));
    closeAndTell({{"bankSelected", bank}}, true);
}

void TransferBankViewController::chooseLatest(qsizetype index) {
    const auto& transfer = latestTransfers[index].contact.ibft;
    if (!transfer) return;
    const Dictionary input{{"transferInfo", *transfer}, {"goToTransferBank", false}};
    WireframeService::open(Route::TRANSFER_BANK_INPUT, input, shared(this));
}

void TransferBankViewController::onTapViewHandler(UIView&) { WireframeService::open(Route::PAYMENT, {}, shared(this)); }

void TransferBankViewController::onRightButtonPress() { WireframeService::open(Route::SERVICE_INFO, {}, shared(this)); }

// In the host's QR flow the scanner has made way for this screen: there is nothing to go back to.
void TransferBankViewController::onBackPress() {
    ZPay::shared()->flow->exportRouter == RouteExport::QR_PAYMENT ? exitSDK() : BaseViewController::onBackPress();
}
