/*
 * Declares the history screen, which is itself the delegate of its table, chips, search field and
 * rows. The view model holds the transactions, the filter and the search mode; the screen keeps
 * only the chip menu, the selected chip and two flags. Table and chips are drawn from that state
 * on demand, so a change to it shows only after a reload.
 */
#pragma once

#include "Features/Bases/Lists/TransactionHistoryCashinCell.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Bases/ViewModels/TransactionHistoryViewModel.h"
#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UICollectionView.h"
#include "Platform/UIKit/UITableView.h"
#include "Platform/UIKit/UITextField.h"

class UIRefreshControl;

// The past transactions under their months, with a search and a chip for each service. More come as the end comes near.
class TransactionHistoryViewController : public BaseViewController,
                                         public UITableViewDelegate,
                                         public UICollectionViewDelegate,
                                         public UITextFieldDelegate,
                                         public TransactionHistoryCashinCellDelegate {
public:
    // Made with the screen and never replaced, so it needs no null check.
    const std::shared_ptr<TransactionHistoryViewModel> viewModel = std::make_shared<TransactionHistoryViewModel>();
    void reloadTable(); // with what the view model holds

    void viewDidLoad() override;
    void viewDidAppear() override;
    void handlerError400() override {}

    // One section for each value of Section: the transactions and the loading row.
    qsizetype numberOfSections(UITableView&) override { return 2; }
    qsizetype numberOfRowsInSection(UITableView&, qsizetype section) override;
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    double heightForRowAt(UITableView& table, IndexPath at) override;
    void willDisplay(UITableView&, UITableViewCell&, IndexPath at) override;
    void showHistoryDetail(const ResponseTransactionDetail& hisData) override;

    // One more than the menu has entries, for the chip of all services. Without a menu that is 1.
    qsizetype numberOfItems(UICollectionView&) override { return lstFilterMenu.size() + 1; }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView& chips, qsizetype item) override;

    bool textFieldShouldReturn(UITextField*) override;

private:
    // The values serve as section indexes in the table, so their order is the order on the screen.
    enum Section { transactions, loadMore };

    qsizetype itemCount() const;
    // Also true while a page is on its way, so that the loading row keeps its height until the
    // answer.
    bool hasMore() const { return isLoadingMore || viewModel->canLoadMore(); }

    void onPressChip(qsizetype index);
    void onPressFilter(qsizetype index);
    void onTypeKey();
    void clearSearch();
    void onRefresh(UIRefreshControl* control);

    void clearTable();
    void callApiHistory(bool withLoading);
    void handleSearchHistory(std::chrono::milliseconds duration, bool withLoading);
    void search(bool withLoading);
    void startOver();
    void showFirstPage();

    QList<ResponseAppConfig::ReportFilter> lstFilterMenu; // the chips after the first, which is for all services
    qsizetype preTag = 0;                                 // the selected chip
    // Tells the first appearance, which loads the list, from later ones, which refresh it.
    bool hasAppeared = false;
    // Set by willDisplay only, and cleared by an answer, a new start or an emptied table.
    bool isLoadingMore = false; // the chips wait meanwhile

    Outlet<UITableView> tableBodyAll{this, "tableBodyAll"};
    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<UITextField> inputSearch{this, "inputSearch"};
    Outlet<UIView> searchBorderView{this, "searchBorderView"};
    Outlet<UIButton> btnSearch{this, "btnSearch"};
    Outlet<UIImageView> iconSearch{this, "iconSearch"};
    Outlet<UICollectionView> historyMenuCollectionView{this, "historyMenuCollectionView"};
};
