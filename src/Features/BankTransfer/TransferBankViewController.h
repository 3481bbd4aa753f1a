#pragma once

#include "Features/BankTransfer/TransferBankViewModel.h"
#include "Features/Bases/Inputs/SearchField.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/UIKit/UITableView.h"
#include "Supports/Stores/LastestTransferModel.h"

// Where a transfer to a bank begins: with a bank, a recent recipient, a saved one or a code to scan. Opened with
// {"hideTranslate": true} it is a picker, whose opener hears the bank under "bankSelected".
class TransferBankViewController : public BaseViewController, public UITableViewDelegate {
public:
    void viewDidLoad() override;
    void onBackPress() override;
    void onRightButtonPress() override;
    void onTapViewHandler(UIView& scanQrView) override;

private:
    using Bank = TransferBankViewModel::Bank;
    enum class Row { Latest, Banks, NotFound };

    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return searchField->isSearching() ? 1 : 2; }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    double heightForRowAt(UITableView& table, IndexPath at) override;
    Row rowAt(IndexPath at) const;
    std::shared_ptr<UITableViewCell> latestRow(UITableView& table);

    void loadBanks();
    void showBanks();
    void choose(const Bank& bank);
    void chooseLatest(qsizetype index);

    const std::shared_ptr<TransferBankViewModel> viewModel = std::make_shared<TransferBankViewModel>();
    QList<LastestTransferModel> latestTransfers;
    QList<Bank> cellBankData;
    QList<Bank> shownBanks; // these, or what the search has found
    bool isPicker = false;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<SearchField> searchField{this, "searchField"};
    Outlet<UIView> scanQrView{this, "scanQrView"};
    Outlet<UITableView> tblContent{this, "tblContent"};
};
