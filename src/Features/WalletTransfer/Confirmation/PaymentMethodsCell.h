#pragma once

#include "Cores/Networking/API/Responses/ListSof.h"
#include "Features/Bases/Sources/Rows/WalletBalanceSelectCell.h"
#include "Platform/UIKit/UITableView.h"

using PaymentMethodsCellDelegate = WalletBalanceSelectCellDelegate;

// A row that lists the ways to pay a transfer. The first of the sources is the wallet. The choice lives in the cell.
class PaymentMethodsCell : public BaseTableViewCell,
                           public UITableViewDelegate,
                           public WalletBalanceSelectCellDelegate {
public:
    static constexpr double height = 170;

    std::weak_ptr<PaymentMethodsCellDelegate> delegate;
    std::function<void(const std::optional<ListSof::BankData>&)> methodCallBack; // the choice; none for the wallet

    // No balance: it isn't known yet.
    void setupData(const QList<ListSof::BankData>& listBank, qint64 amount, std::optional<qint64> balance);

    void awakeFromNib() override;
    void onPressTopup(const TopupViewData& data) override;

    qsizetype numberOfRowsInSection(UITableView&, qsizetype section) override;
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void didSelectRowAt(UITableView&, IndexPath at) override;

private:
    std::shared_ptr<SourceCell> walletCell(UITableView& table);

    QList<ListSof::BankData> listBank;
    qint64 amount = 0;
    std::optional<qint64> balance;
    qsizetype selectedIndex = 0;

    Outlet<UITableView> tblMethod{this, "tblMethod"};
};
