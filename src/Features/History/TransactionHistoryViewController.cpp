/*
 * Lists past transactions by month, filtered by a service chip or a search text. A chip goes
 * through onPressFilter and typing through handleSearchHistory; both change the view model's
 * serviceCode or showMode before a request goes out. Answers come back through whileOpen and end
 * in reloadTable, which rebuilds the month list and redraws. When the last row is about to show,
 * willDisplay asks for the next page, and isLoadingMore keeps it from asking twice.
 */
#include "Features/History/TransactionHistoryViewController.h"

#include "Features/Bases/Lists/FilterChipCell.h"
#include "Features/Bases/Lists/LoadingTableViewCell.h"
#include "Features/Bases/Lists/WalletEmptyHistoryCell.h"
#include "Features/Bases/Results/OpenTransaction.h"
#include "Features/History/HistoryMonthCell.h"
#include "Features/History/Texts.h"
#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/UIRefreshControl.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<TransactionHistoryViewController> registered;

void TransactionHistoryViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerBox);
    setTitle(String::lich_su_giao_dich());
    showBackButton(Config::showHeaderBackBtn());

    inputSearch->delegate = shared(this);
    inputSearch->addTarget(this, &TransactionHistoryViewController::onTypeKey, UIControl::EditingChanged);
    btnSearch->addTarget(this, &TransactionHistoryViewController::clearSearch, UIControl::TouchUpInside);

    // Filled before the chips get their delegate, since numberOfItems and cellForItemAt read this
    // list. Without a configured filter only the first chip, for all services, is there.
    if (const auto& config = ZPay::shared()->APP_CONFIG; config && config->reportFilter)
        lstFilterMenu = *config->reportFilter;
    historyMenuCollectionView->layout.sectionInset = {.left = 10, .right = 10};
    historyMenuCollectionView->setDelegate(shared(this));

    const auto refresh = std::make_shared<UIRefreshControl>();
    refresh->addTarget(this, &TransactionHistoryViewController::onRefresh, UIControl::ValueChanged);
    tableBodyAll->setRefreshControl(refresh);
    tableBodyAll->setDelegate(shared(this));
}

// Who has just paid looks here whether it is listed.
void TransactionHistoryViewController::viewDidAppear() {
    BaseViewController::viewDidAppear();
    // The first appearance loads the list as if the first chip had been pressed; preTag is already
    // 0, so nothing is cleared. Later ones refresh in place without a loading cover, and a failed
    // refresh leaves the rows as they are.
    if (!std::exchange(hasAppeared, true)) return onPressFilter(0);
    viewModel->refreshTransactionHistory(whileOpen([this](const auto& page, const auto&) {
        if (!page) return;
        isLoadingMore = false;
        reloadTable();
    }));
}

// --- The list

qsizetype TransactionHistoryViewController::itemCount() const {
    const auto& items = viewModel->transactionHistoryByMonth();
    return items ? items->size() : 0;
}

void TransactionHistoryViewController::reloadTable() {
    // Must be read before the cache is rebuilt, which can change itemCount. Going from 12 items to
    // 20 can append rows; going from 20 to 20 or fewer redraws the whole table.
    const auto before = itemCount();
    const bool hasGrown = viewModel->makeTransactionHistoryByMonthCache() && itemCount() > before;
    hasGrown ? tableBodyAll->appendRows(transactions) : tableBodyAll->reloadData();
}

void TransactionHistoryViewController::clearTable() {
    isLoadingMore = false;
    viewModel->clearMonthCache();
    tableBodyAll->reloadData();
}

// A list without items has one row, which says so. While there is no list nothing is said.
qsizetype TransactionHistoryViewController::numberOfRowsInSection(UITableView&, qsizetype section) {
    if (section == loadMore) return 1;
    return viewModel->transactionHistoryByMonth() ? std::max<qsizetype>(itemCount(), 1) : 0;
}

double TransactionHistoryViewController::heightForRowAt(UITableView& table, IndexPath at) {
    // The loading row is always counted, so it is given no height when there is nothing more to
    // load. In the other section, the row for an empty list fills the whole table.
    if (at.section == loadMore) return hasMore() ? UITableView::automaticDimension : 0;
    return itemCount() > 0 ? UITableView::automaticDimension : table.frame().height();
}

std::shared_ptr<UITableViewCell> TransactionHistoryViewController::cellForRowAt(UITableView& table, IndexPath at) {
    if (at.section == loadMore) {
        const auto cell = table.dequeueReusableCell<LoadingTableViewCell>();
        cell->showLoadding(hasMore());
        return cell;
    }
    // This also covers a list that is not there yet, for which itemCount is 0, so the access below
    // has a list and an item.
    if (itemCount() == 0) return table.dequeueReusableCell<WalletEmptyHistoryCell>();
    const auto& item = viewModel->transactionHistoryByMonth()->at(at.row);
    if (const auto* month = std::get_if<QString>(&item)) {
        const auto cell = table.dequeueReusableCell<HistoryMonthCell>();
        cell->setTitle(*month);
        return cell;
    }
    const auto cell = table.dequeueReusableCell<TransactionHistoryCashinCell>();
    cell->delegate = shared(this);
    cell->injectCellData(std::get<ResponseTransactionDetail>(item));
    return cell;
}

void TransactionHistoryViewController::showHistoryDetail(const ResponseTransactionDetail& hisData) {
    openTransaction(*this, hisData.traceID);
}

void TransactionHistoryViewController::willDisplay(UITableView&, UITableViewCell&, IndexPath at) {
    // With 20 items this is row 19. With none it is row 0, because the maximum keeps the result
    // from becoming -1.
    const bool isLast = at.row == std::max<qsizetype>(itemCount(), 1) - 1;
    if (!isLast || isLoadingMore || !viewModel->canLoadMore()) return;
    // Set before the request is queued, so that another row displayed in the meantime does not
    // queue a second one.
    isLoadingMore = true;
    runOnUIThread(this, [this] {
        // Checked again because the screen may have closed or the view model may have run out of
        // pages since. A false result also frees the chips.
        isLoadingMore = isOpen() && viewModel->canLoadMore();
        if (isLoadingMore) callApiHistory(false);
    });
}

// Redrawing after a failure would show the last row anew, which would ask again, without end. A page that came without
// the loading cover leaves it to the request that has put it up since.
void TransactionHistoryViewController::callApiHistory(bool withLoading) {
    const auto show = whileOpen([this, withLoading](const auto& page, const auto&) {
        isLoadingMore = false;
        if (withLoading) showLoading(false);
        if (page && signalNoti == 0) reloadTable();
    });
    if (withLoading) showLoading(true);
    viewModel->getTransactionHistory(false, 0, show);
}

void TransactionHistoryViewController::onRefresh(UIRefreshControl* control) {
    startOver();
    // The control stops without waiting for the answer; the loading cover from startOver shows the
    // progress instead.
    runOnUIThread(control, [control] { control->endRefreshing(); });
}

// The rows stay until the answer is there.
void TransactionHistoryViewController::startOver() {
    isLoadingMore = false;
    showLoading(true);
    // The outcome is not looked at: after a failure too, the cover goes and the table is redrawn
    // from what the view model holds.
    viewModel->getTransactionHistory(true, 0, whileOpen([this](const auto&, const auto&) { showFirstPage(); }));
}

void TransactionHistoryViewController::showFirstPage() {
    showLoading(false);
    reloadTable();
}

// --- The chips

std::shared_ptr<UICollectionViewCell> TransactionHistoryViewController::cellForItemAt(UICollectionView& chips,
                                                                                      qsizetype item) {
    const auto chip = chips.dequeueReusableCell<FilterChipCell>();
    if (item == 0)
        chip->configWithTitle(String::allTitle());
    else
        chip->configWithTitle(lstFilterMenu[item - 1].titleByLanguage(), 20);
    chip->isSelectedCell(item == preTag);
    // Set anew each time, because a reused chip would otherwise still report its former index.
    chip->handleSelectedCell = weakly(this, [this, item] { onPressChip(item); });
    return chip;
}

void TransactionHistoryViewController::onPressChip(qsizetype index) {
    if (isLoadingMore) return;
    historyMenuCollectionView->scrollToItem(index, index == 0 ? ScrollPosition::Start : ScrollPosition::Center, true);
    // Set before onPressFilter, which may send the request that depends on it. Chip 2 takes the
    // code of lstFilterMenu[1]; chip 0 clears the filter.
    viewModel->serviceCode = index == 0 ? std::nullopt : std::optional(lstFilterMenu[index - 1].serviceCode);
    onPressFilter(index);
    // Comes last because the chips are marked by preTag, which onPressFilter has only now changed.
    historyMenuCollectionView->reloadData();
}

void TransactionHistoryViewController::onPressFilter(qsizetype index) {
    dismissKeyBoard();
    // Pressing the selected chip again keeps its rows, and they are just redrawn below if there
    // are any. Another chip drops them, so that rows of the former service do not stay under it.
    if (std::exchange(preTag, index) != index) clearTable();
    // The text is not trimmed here, so spaces alone also go this way; search then trims them and
    // starts the normal list over.
    if (!inputSearch->text().isEmpty()) return handleSearchHistory(0ms, true);
    itemCount() > 0 ? reloadTable() : callApiHistory(true);
}

// --- The search

bool TransactionHistoryViewController::textFieldShouldReturn(UITextField*) {
    dismissKeyBoard();
    return true;
}

void TransactionHistoryViewController::onTypeKey() { handleSearchHistory(500ms, false); }

// Of several quick changes only the last one counts.
void TransactionHistoryViewController::handleSearchHistory(std::chrono::milliseconds duration, bool withLoading) {
    // Each call remembers the text of its moment and runs only if the field still holds it. With
    // "ab" typed at 0 ms and "abc" at 200 ms, the check at 500 ms finds another text and stops,
    // and the one at 700 ms searches. Spaces at the ends make no difference.
    delay(this, duration, [this, withLoading, typed = inputSearch->text().trimmed()] {
        if (isOpen() && inputSearch->text().trimmed() == typed) search(withLoading);
    });
}

void TransactionHistoryViewController::search(bool withLoading) {
    const bool isSearching = !inputSearch->text().trimmed().isEmpty();
    viewModel->showMode = isSearching ? ShowMode::Search : ShowMode::Normal;
    searchBorderView->layer().setBorderColor(hex2UIColor(isSearching ? "333333" : "D9DCDD"));
    iconSearch->setHighlighted(isSearching);
    if (!isSearching) {
        // Emptied before the list starts over, so that the old search text is not left in the view
        // model.
        viewModel->searchText.clear();
        return startOver();
    }
    // Unlike startOver, a search removes the old rows at once, as they may not match the new text.
    clearTable();
    showLoading(withLoading);
    viewModel->searchTransactionHistory(inputSearch->text(),
                                        whileOpen([this](const auto&, const auto&) { showFirstPage(); }));
}

void TransactionHistoryViewController::clearSearch() {
    // The button has two uses: outside a search it puts the cursor into the field, during one it
    // ends the search.
    if (viewModel->showMode == ShowMode::Normal) {
        inputSearch->becomeFirstResponder();
        return;
    }
    inputSearch->setText(QString());
    clearTable();
    // Must follow setText, since it captures the field's text. The empty text makes search return
    // to the normal mode and load the first page.
    handleSearchHistory(0ms, true);
    dismissKeyBoard();
}
