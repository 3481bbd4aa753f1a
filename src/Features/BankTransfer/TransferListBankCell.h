#pragma once

#include "Features/Bases/Banks/BankGridView.h"
#include "Features/Bases/Views/BaseTableViewCell.h"

// The banks that accept transfers, under their title.
class TransferListBankCell : public BaseTableViewCell {
public:
    static double heightFor(qsizetype banks);

    Outlet<BankGridView> bankCollectionView{this, "bankCollectionView"};
};
