/*
 * Keeps what the table of one card is built from: the card given on opening, the details fetched
 * for it and the list of limit rows, whose size also sets the number of rows.
 */
#pragma once

#include "Features/BankLinking/CardTransactionLimitCell.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/LinkBankViewModel.h"
#include "Platform/UIKit/UITableView.h"
#include "Supports/Controls/GradientView.h"

// One linked card with its limits and benefits, and the way to unlink it.
class CardInfoViewController : public BaseViewController, public UITableViewDelegate {
public:
    void viewDidLoad() override;

private:
    void loadDetail();
    void showModalUnlinkCard();
    void doUnlinkCard();

    // Two rows are fixed, the picture and the benefits: no limits give 2 rows, both give 4.
    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return limits.size() + 2; }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView&, IndexPath) override;

    const std::shared_ptr<LinkBankViewModel> viewModel = std::make_shared<LinkBankViewModel>();
    // Its id and bankID name the card when it is unlinked.
    LinkBankViewModel::LinkedCard card;
    // Empty until the answer arrives, and still empty after a failed one.
    std::optional<ResponseCardIDDetail> cardDetail;
    QList<CardTransactionLimitCell::TransactionLimitType> limits; // the rows between the picture and the benefits

    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<UITableView> tableBody{this, "tableBody"};
    Outlet<GradientView> bottomShadow{this, "bottomShadow"};
    Outlet<UIView> buttonBottom{this, "buttonBottom"};
};
