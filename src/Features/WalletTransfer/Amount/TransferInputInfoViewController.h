#pragma once

#include "Cores/Networking/API/Responses/ResponseGetContact.h"
#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Features/WalletTransfer/RecipientView.h"
#include "Platform/UIKit/UITableView.h"

// Takes the amount and the message of a transfer to the ResponseGetContact that it is opened with, and asks for the
// fee.
class TransferInputInfoViewController : public BaseViewController, public UITableViewDelegate {
public:
    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
    void onTapViewHandler(UIView& /* backView */) override { onBackPress(); }

    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return Note + 1; }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    double heightForRowAt(UITableView&, IndexPath at) override;

private:
    enum Row { Balance, Amount, Note };

    void loadBalance();
    void takeHeldBalance();
    std::shared_ptr<UITableViewCell> amountCell(UITableView& table);
    void transferPress();
    void leaveAfterMaintenance() override { popToHome(); }

    BaseViewModel viewModel;
    const AmountLimits limits = AmountLimits::of(std::nullopt, TypeTransaction::TRANSFER);
    std::optional<ResponseGetContact> contact;
    std::optional<qint64> balance;
    qint64 amount = 0;
    QString note;
    const std::shared_ptr<CustomButtonView> buttonSubmit = loadView<CustomButtonView>();

    Outlet<UIView> backView{this, "backView"};
    Outlet<RecipientView> recipientView{this, "recipientView"};
    Outlet<UITableView> tblContent{this, "tblContent"};
    Outlet<UIView> transferButtonView{this, "transferButtonView"};
};
