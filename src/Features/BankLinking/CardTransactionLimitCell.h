/*
 * Serves both limit rows of a card with one cell class, told apart by an enum.
 */
#pragma once

#include "Cores/Networking/API/Responses/ResponseCardIDDetail.h"
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UILabel.h"

// How much one top-up or one withdrawal may move.
class CardTransactionLimitCell : public BaseTableViewCell {
public:
    // CardInfoViewController lists these values, one for each limit row it shows.
    enum class TransactionLimitType { cashIn, cashOut };

    void injectData(const ResponseCardIDDetail& card, TransactionLimitType type);

private:
    Outlet<UILabel> labelTitleCell{this, "labelTitleCell"};
    Outlet<UILabel> labelTransMax{this, "labelTransMax"};
    Outlet<UILabel> labelTranMin{this, "labelTranMin"};
};
