#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/Sources/Pickers/SourcePickerInput.h"
#include "Features/Bases/Sources/Rows/WalletBalanceSelectCell.h"
#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UITableView.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Router/Route.h"

// The base of the sheets in which the user picks what a payment is paid with, links another bank or tops up the wallet.
// They are opened with a SourcePickerInput.
//
// The opener hears "from", the name of the class, with the pick under "card"; and how a top-up ended, as "topupState".
class SourcePicker : public BaseViewController, public UITableViewDelegate, public WalletBalanceSelectCellDelegate {
public:
    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
    void onPressTopup(const TopupViewData& data) override;

    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return cellData.size(); }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView&, IndexPath at) override {
        return cellData[at.row].cell();
    }
    void didSelectRowAt(UITableView&, IndexPath at) override;

protected:
    struct Row {
        std::function<std::shared_ptr<UITableViewCell>()> cell;
        Action onSelect = {};
    };

    virtual void addFirstRows() = 0; // above the sources
    // The top-up or the linking of a bank, and what those screens report.
    virtual void openDetour(Route route, const std::any& data) = 0;
    virtual void topupEnded(TransactionStatus status) = 0;
    virtual void relay(const Dictionary& report) = 0;

    void addTitleRow(const QString& title);
    void choose(const std::any& card);
    Dictionary topupReport(TransactionStatus status) const; // after a success the wallet is the chosen one

    SourcePickerInput input;
    QList<Row> cellData;

    Outlet<UITableView> tableBody{this, "tableBody"};

private:
    void addSourceRows();
    std::shared_ptr<UITableViewCell> walletCell();
    std::shared_ptr<UITableViewCell> bankCell(const ListSof::BankData& bank);
    void chooseWallet();
    void loadBalance();

    Outlet<UIView> dimBackground{this, "dimBackground"};
    Outlet<UIButton> btnClose{this, "btnClose"};
};

// For these and for other lists of sources.
constexpr double sourceRowMargin = 16;
std::shared_ptr<UITableViewCell> addBankCell(UITableView& table);
