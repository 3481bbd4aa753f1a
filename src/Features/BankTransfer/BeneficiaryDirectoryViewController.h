/*
 * Declares a table screen that keeps two lists, the beneficiaries themselves and the rows on
 * display, and counts its rows from the second. The search field decides how an empty display is
 * treated.
 */
#pragma once

#include "Features/BankTransfer/TransferBankViewModel.h"
#include "Features/Bases/Inputs/SearchField.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/UIKit/UITableView.h"

// The saved beneficiaries: to search, to delete, and to begin a transfer with.
class BeneficiaryDirectoryViewController : public BaseViewController, public UITableViewDelegate {
public:
    void viewDidLoad() override;

private:
    using Beneficiary = TransferBankViewModel::Beneficiary;

    // A search without a hit still reports one row, so cellForRowAt is asked for row 0 while
    // `shown` is empty and must not index the list then. An empty list outside a search gives 0
    // rows.
    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return hasFoundNone() ? 1 : shown.size(); }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    bool hasFoundNone() const { return searchField->isSearching() && shown.isEmpty(); }

    void load(bool onlyOfKnownBanks);
    void showList();
    void pick(const Beneficiary& beneficiary);
    void askToRemove(const QString& id);
    void remove(const QString& id);

    const std::shared_ptr<TransferBankViewModel> viewModel = std::make_shared<TransferBankViewModel>();
    QList<Beneficiary> listBeneficiaryBank;
    QList<Beneficiary> shown; // these, or what the search has found

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<SearchField> searchField{this, "searchField"};
    Outlet<UITableView> tblBeneficiary{this, "tblBeneficiary"};
};
