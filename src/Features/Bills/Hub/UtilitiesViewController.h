/*
 * Adds service icons and their alerts to the inherited bill list, and adjusts when that list
 * reloads and how it opens a bill.
 */
#pragma once

#include "Features/Bases/Banks/CardIconHorizontalCell.h"
#include "Features/Bases/ViewModels/WalletViewModel.h"
#include "Features/Bills/BillServices.h"
#include "Features/Bills/Lists/BillListViewController.h"

// The hub of the bill and top-up services. Opened with UtilitiesViewType::payment, it shows the first saved bills too.
class UtilitiesViewController : public BillListViewController, public CardIconHorizontalCellDelegate {
public:
    void viewDidLoad() override;

    void showModalNeedAddBank(bool isWithdraw);
    void showModalNeedKyc();
    void showModalWaitKyc();

private:
    bool showsBills() const;
    QList<Row> makeRows() override;
    QString titleOf(const ResponseAppConfig::DetailScreen& group, qsizetype position) const;
    Row iconRow(const ServiceRow& services);

    // Without saved bills on the screen there is nothing to load again on return.
    bool reloadsOnReturn() const override { return showsBills(); }
    // Opens the tapped bill as listed, without the request that the base class may make first; the
    // pay button in the row still goes through doGetBillStatus().
    void onPressBill(const ResponseMyBill& bill) override { openScreen(Route::BILL_DETAIL, bill); }
    void onPressUtilIcon(const ResponseAppConfig::SubService& uti) override;
    void onPressWalletAddCard();

    WalletViewModel viewModel;
};
