/*
 * Declares a screen that is also its table's delegate. The table has a single row, whose cell
 * shows the whole list of recipients, and a choice in it comes back to `openRecipient`.
 */
#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/UIKit/UIStackView.h"
#include "Platform/UIKit/UITableView.h"
#include "Supports/Stores/LastestTransferModel.h"

// Where a transfer starts: to a wallet, to a bank, or to one of the latest recipients.
class TransferViewController : public BaseViewController, public UITableViewDelegate {
public:
    void viewDidLoad() override;

    // One row even without recipients; `heightForRowAt` then makes it 0 high.
    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return 1; }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath) override;
    double heightForRowAt(UITableView&, IndexPath) override;

private:
    void addMenu();
    void openRecipient(const LastestTransferModel& recipient);
    // Fetches the banks first, then continues with `openBankTransfer`.
    void getBankInfo(const TransferIBFTData& transferInfo);
    void openBankTransfer(const TransferIBFTData& transferInfo);

    // Filled once in `viewDidLoad`, with 8 entries at most.
    QList<LastestTransferModel> latestTransfers;
    BaseViewModel viewModel;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UIStackView> menuStackView{this, "menuStackView"};
    Outlet<UIView> separatorView{this, "separatorView"};
    Outlet<UITableView> tblContent{this, "tblContent"};
};
