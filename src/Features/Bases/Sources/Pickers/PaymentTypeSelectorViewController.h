#pragma once

#include "Cores/Networking/API/Responses/ListSof.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/Sources/Rows/WalletBalanceSelectCell.h"
#include "Features/Bases/ViewModels/WalletViewModel.h"
#include "Platform/UIKit/UITableView.h"

// Lets a verified user choose between the wallet and the linked cards that a merchant accepts, which it loads itself.
// No screen opens it, but the remote configuration can, by its service code. It takes these keys, each of which may be
// missing:
//
//     selectedCard  CardData; without one, the wallet is the chosen one
//     merchantID    QString
//     needAmount    qint64
//
// Its opener hears "from", the name of this class, with the pick under "card", which holds nothing for the wallet.
class PaymentTypeSelectorViewController : public BaseViewController,
                                          public UITableViewDelegate,
                                          public WalletBalanceSelectCellDelegate {
public:
    using CardData = BaseAPIResponse::ResponseLinkBank::CardData;

    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
    void onPressTopup(const TopupViewData& data) override;

    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return cards.size() + 2; }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void didSelectRowAt(UITableView&, IndexPath at) override;

private:
    void checkKYC();
    void admitIfVerified();
    void loadSources(bool keepsCover);
    void loadBalance();
    void loadCards();
    template <class Then> auto counted(Then then);
    void topupEnded(bool isPaid);

    bool isAccepted(const CardData& card) const;
    std::shared_ptr<UITableViewCell> walletCell(UITableView& table);
    std::shared_ptr<UITableViewCell> cardCell(UITableView& table, const CardData& card);
    void choose(const std::any& card);

    WalletViewModel viewModel;
    QList<CardData> cards;
    std::optional<CardData> selectedCard;
    QList<ResponseListBankSofPayment> settingListBankSofPay; // that the merchant accepts
    QString merchantID;
    qint64 needAmount = 0;
    int openCalls = 0;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UITableView> tableBody{this, "tableBody"};
};
