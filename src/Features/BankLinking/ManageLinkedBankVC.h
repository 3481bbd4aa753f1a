/*
 * Declares a table screen that is its own table's delegate and keeps its rows in cellData. The
 * table shows the add row plus cellData, so the row count, cellForRowAt and didSelectRowAt must
 * agree on the shift by one.
 */
#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/LinkBankViewModel.h"
#include "Features/Bases/ViewModels/WalletViewModel.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UITableView.h"

#include <variant>

// The user's linked accounts and cards, below the row that links another.
class ManageLinkedBankVC : public BaseViewController, public UITableViewDelegate {
public:
    void viewDidLoad() override;
    void viewDidAppear() override;
    void viewWillDisappear() override;
    void onCloseController(const Dictionary& data) override;
    void onBackPress() override;
    void onTapViewHandler(UIView&) override { promptForKyc(); } // the banner

private:
    using Card = LinkBankViewModel::LinkedCard;

    void renderBanner();
    void checkLinkedBanks();
    void showCards();
    void reloadProfile();
    void reloadCards();
    void renderTable();
    void onPressAddBankCell();
    void promptForKyc();
    void openCashIn();

    // Row 0 is the add row, so an empty cellData still gives one row.
    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return cellData.size() + 1; }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView&, IndexPath) override;
    void didSelectRowAt(UITableView&, IndexPath) override;

    const std::shared_ptr<LinkBankViewModel> viewModel = std::make_shared<LinkBankViewModel>();
    // Asked for kycReview, which tells a review under way from a user who has yet to verify.
    const std::shared_ptr<WalletViewModel> walletViewModel = std::make_shared<WalletViewModel>();
    QList<std::variant<QString, Card>> cellData; // a group's title, or a card
    // Dropped by the first viewDidAppear, which would otherwise repeat the load begun in
    // viewDidLoad.
    bool isFirstLoadView = true;
    // True from the start of reloadProfile until the screen disappears; meanwhile viewDidAppear
    // starts no load.
    bool reloadingBank = false;

    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<UITableView> tableBody{this, "tableBody"};
    Outlet<UILabel> labelPCIDSS{this, "labelPCIDSS"};
    Outlet<UIView> bannerKyc{this, "bannerKyc"};
    Outlet<UIImageView> bannerKycImage{this, "bannerKycImage"};
    Outlet<UILabel> titleKycLabel{this, "titleKycLabel"};
    Outlet<UILabel> contentKycLabel{this, "contentKycLabel"};
    Outlet<UIView> bottomKycStackView{this, "bottomKycStackView"};
    Outlet<UILabel> verifyLabel{this, "verifyLabel"};
    Outlet<UIImageView> rightImage{this, "rightImage"};
};
