#pragma once

#include "Cores/Networking/API/Requests/Orvane.h"
#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/TypeTransaction.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/Sources/WalletBalanceSelectCell.h"
#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UITableView.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Router/Route.h"

// The sheet in which the user picks what a payment is paid with, links another bank or tops up the wallet. It is opened
// by ModalServiceType::selectorBankCard, with these keys, each of which may be missing:
//
//     listBank            QList<ListSof::BankData>, shown in this order
//     selectedCard        ListSof::BankData
//     selectedSubBalance  Orvane::ResponseOrvaneExchange; without either, the wallet is the chosen one
//     needAmount          qint64
//     transactionType     TypeTransaction, whose limits hold
//     showZPWallet, showLinkBank, hasSubBalance  bool: whether there are rows for the wallet, a new bank, the points
//     orvane              the answer about the points, if it has come
//
// Its opener hears "from", the name of this class, with the pick under "card"; and how a top-up ended, as "topupState".
class PaymentCardSelectorViewController : public BaseViewController,
                                          public UITableViewDelegate,
                                          public WalletBalanceSelectCellDelegate {
public:
    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
    void handlerReceiveNotification(const QString& payload) override;
    void onPressTopup(const TopupViewData& data) override;

    qsizetype numberOfRowsInSection(UITableView&, qsizetype section) override;
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void didSelectRowAt(UITableView& table, IndexPath at) override;

private:
    enum class CellType { orvane_title, orvane_data, sof_title, zp_wallet, bank, add_bank };
    struct Row {
        CellType type;
        ListSof::BankData bank = {};
    };

    void readInput(const Dictionary& input);
    void addRows();
    std::shared_ptr<UITableViewCell> pointsCell(UITableView& table);
    std::shared_ptr<UITableViewCell> walletCell(UITableView& table);
    std::shared_ptr<UITableViewCell> bankCell(UITableView& table, const ListSof::BankData& bank);
    void chooseWallet();
    void choose(const std::any& card);
    void openInstead(Route route, const std::any& data);
    void topupEnded(TransactionStatus status);

    QList<ListSof::BankData> cards;
    std::optional<ListSof::BankData> selectedCard;
    std::optional<Orvane::ResponseOrvaneExchange> selectedSubBalance;
    std::any orvane;
    qint64 needAmount = 0;
    TypeTransaction transactionType = TypeTransaction::PAYMENT;
    bool isAddlinkBank = true;
    bool showZPWallet = true;
    bool hasSubBalance = false;
    std::vector<Row> cellData;

    Outlet<UITableView> tableBody{this, "tableBody"};
    Outlet<UIView> dimBackground{this, "dimBackground"};
    Outlet<UIView> titleView{this, "titleView"};
    Outlet<UIButton> btnClose{this, "btnClose"};
};
