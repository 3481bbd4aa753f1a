#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Payment/PayingViewController.h"
#include "Features/Bases/Sources/SofCellDelegate.h"
#include "Features/WalletTransfer/Confirmation/PaymentMethodsCell.h"
#include "Features/WalletTransfer/Confirmation/TransferViewModel.h"

// Sums up the TransferDetailsData that it is opened with, lets the user choose what pays, and sends the transfer.
class TransferDetailsViewController : public PayingViewController,
                                      public UITableViewDelegate,
                                      public SofCellDelegate,
                                      public PaymentMethodsCellDelegate {
public:
    Role role() const override { return Role::TransferDetail; }

    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
    void handlerError400() override {}

    void updateSelectedBank(const std::any&) override {} // the row's callback tells the same
    void onLinkbankState(const Dictionary& data) override;
    void onPressTopup(const TopupViewData& data) override;

    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return Source + 1; }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    double heightForRowAt(UITableView&, IndexPath at) override;

private:
    enum Row { Summary, Source };

    void loadSources(bool withBalance);
    void getLinkedBank(bool withBalance);
    void getAccountBalance();
    bool goesOnAfter(const std::optional<AppError>& error);
    void refresh();

    std::shared_ptr<UITableViewCell> sofCell(UITableView& table);
    std::shared_ptr<UITableViewCell> methodsCell(UITableView& table);
    void select(const std::optional<ListSof::BankData>& bank);
    void checkIfCanTransfer();

    void performTransfer();
    void saveRecipient() const;
    void leaveAfterMaintenance() override { popToHome(); }

    qint64 amount() const { return details ? details->amount : 0; }
    qint64 fee() const { return details ? details->fee : 0; }
    qint64 total() const { return amount() + fee(); }

    TransferViewModel viewModel;
    std::optional<TransferDetailsData> details;
    QList<ListSof::BankData> listLinkedBank;
    std::optional<ListSof::BankData> selectedCard; // none: the wallet pays
    const std::shared_ptr<CustomButtonView> buttonSubmit = loadView<CustomButtonView>();

    Outlet<UIView> headerView{this, "headerView"};
    Outlet<UITableView> tblContent{this, "tblContent"};
    Outlet<UIView> confirmTransferButtonView{this, "confirmTransferButtonView"};
};
