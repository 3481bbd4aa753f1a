#pragma once

#include "Features/Bases/Banks/CardIconHorizontalCell.h"
#include "Features/Bases/Inputs/SearchField.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/LinkBankViewModel.h"
#include "Features/CardLinking/AddLinkCardFoundSearchBankCell.h"
#include "Platform/UIKit/UITableView.h"

#include <variant>

// The banks that the user has not linked yet, and the way to each one's form. It may be opened with a dictionary:
// "linkBankPayment", true on the way to a payment, and "prevScreen", a std::weak_ptr<BaseViewController>.
class AddLinkBankViewController : public BaseViewController,
                                  public UITableViewDelegate,
                                  public CardIconHorizontalCellDelegate,
                                  public AddLinkCardFoundSearchBankCellDelegate {
public:
    using Bank = ResponseSupportBankList::BankData;

    void viewDidLoad() override;
    void onBackPress() override;
    void onCloseController(const Dictionary& data) override;
    void handlerError400() override {}

    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override;
    double heightForRowAt(UITableView&, IndexPath) override;
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;

    void onPressIconAddBank(const Bank& bank) override;
    void onPressFoundBankAddBank(const Bank& bank) override;

private:
    using Row = std::variant<QString, QList<Bank>>; // a title, or banks side by side

    void setupSearch();
    bool backLeavesKit() const;
    Dictionary openingData() const;

    void checkUserProfile();
    void checkAndRetryProfile();
    void loadBanks();
    void getSupportBanks();
    void reloadTable();
    void addSection(const QString& title, const QList<Bank>& banks);

    bool isSearching() const { return searchField->isSearching(); }
    void onSearchChange();
    void onSubmitSearch();
    void markSearchField(bool isInUse);

    void link(const Bank& bank);
    void requestPage(const Bank& bank);
    void openPage(const Bank& bank, const std::optional<ResponseLinkComesticBank>& page);
    void showBankMaintenance();

    const std::shared_ptr<LinkBankViewModel> viewModel = std::make_shared<LinkBankViewModel>();
    QList<Row> cellData;
    int numberRetryProfileApi = 1;

    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<SearchField> searchField{this, "searchField"};
    Outlet<UITableView> tableBody{this, "tableBody"};
};
