/*
 * Shows the saved beneficiaries, filters them by the search text and lets the user pick or delete
 * one. load fetches the list and showList chooses what the table draws; the first load, a search
 * change and a successful deletion all lead to showList. A pick closes the screen and opens the
 * transfer form.
 */
#include "Features/BankTransfer/BeneficiaryDirectoryViewController.h"

#include "Features/BankTransfer/BeneficiaryDirectoryCell.h"
#include "Features/BankTransfer/Texts.h"
#include "Features/BankTransfer/TransferBankBar.h"
#include "Features/Bases/Banks/AddLinkCardSearchNotFoundCell.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ColorName.h"

static const Registered<BeneficiaryDirectoryViewController> registered;

void BeneficiaryDirectoryViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addTransferBankBar(*this, *naviBox, InfoButton::Hidden);
    searchField->onSearchChange = weakly(this, [this] { showList(); });
    tblBeneficiary->separatorColor = ColorName::baseBorderCellColor.color();
    tblBeneficiary->setDelegate(shared(this));
    load(true);
}

void BeneficiaryDirectoryViewController::load(bool onlyOfKnownBanks) {
    showLoading(true);
    viewModel->getListBeneficiaryBank(whileOpen([=, this](const auto& list, const auto&) {
        showLoading(false);
        // After a failed fetch the list held so far is shown again.
        if (list) listBeneficiaryBank = *list;
        // Drops entries whose bankInfo() is empty.
        if (onlyOfKnownBanks) listBeneficiaryBank.removeIf([](const Beneficiary& saved) { return !saved.bankInfo(); });
        showList();
    }));
}

void BeneficiaryDirectoryViewController::showList() {
    shown = searchField->isSearching() ? viewModel->doSearchBeneficiaryBank(searchField->text()) : listBeneficiaryBank;
    using enum UITableView::SeparatorStyle;
    // The not-found row stands alone, so it gets no separator.
    tblBeneficiary->separatorStyle = hasFoundNone() ? None : SingleLine;
    tblBeneficiary->reloadData();
}

std::shared_ptr<UITableViewCell> BeneficiaryDirectoryViewController::cellForRowAt(UITableView& table, IndexPath at) {
    if (hasFoundNone()) return table.dequeueReusableCell<AddLinkCardSearchNotFoundCell>();
    // A copy, because the callbacks below keep it and shown may be replaced before a tap.
    const auto beneficiary = shown[at.row];
    const auto cell = table.dequeueReusableCell<BeneficiaryDirectoryCell>();
    cell->setupData(beneficiary);
    cell->beneficiarySelected = whileOpen([=, this] { pick(beneficiary); });
    cell->removeBeneficiary = whileOpen([this, id = beneficiary.id] { askToRemove(id); });
    return cell;
}

// The form takes this screen's place, and so reports to its opener.
void BeneficiaryDirectoryViewController::pick(const Beneficiary& beneficiary) {
    // Captures copies instead of this, since the screen is closing when the callback runs.
    dismissViewController(false, [beneficiary, opener = delegate] {
        WireframeService::open(Route::TRANSFER_BANK_INPUT, beneficiary, opener);
    });
}

void BeneficiaryDirectoryViewController::askToRemove(const QString& id) {
    dismissKeyBoard();
    // Deletion waits for the confirm button; the id is copied into the callback because the
    // reference may not last that long.
    showModalAlertV2({.image = "image_alert_delete_gray",
                      .title = String::msg_waring_remove_beneficiary(),
                      .textSubmit = String::confirm_title(),
                      .onSubmit = whileOpen([=, this] { remove(id); }),
                      .showButtonBelowSubmit = true,
                      .titleBelowSubmit = String::dong(),
                      .showCloseButton = false});
}

void BeneficiaryDirectoryViewController::remove(const QString& id) {
    showLoading(true);
    // On success load keeps the indicator up and takes it down after the fetch; on failure it is
    // taken down here.
    viewModel->removeBeneficiaryBank(
        id, whileOpen([this](bool isRemoved, const auto&) { isRemoved ? load(false) : showLoading(false); }));
}
