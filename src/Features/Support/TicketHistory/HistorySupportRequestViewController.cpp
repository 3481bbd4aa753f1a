/*
 * Shows the tickets in one section and a loading row in another. bindData() asks the view model,
 * which joins the pages, so each good answer replaces listRequest as a whole and reloads the
 * table. Scrolling to the last ticket asks for the next page, and pulling down starts again from
 * the first.
 */
#include "Features/Support/TicketHistory/HistorySupportRequestViewController.h"

#include "Features/Bases/Lists/LoadingTableViewCell.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Support/Rows/TicketRow.h"
#include "Features/Support/Texts.h"
#include "Platform/UIKit/UIRefreshControl.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Router/WireframeService.h"

static const Registered<HistorySupportRequestViewController> registered;

void HistorySupportRequestViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(*headerView, {.title = String::history_support_request_title()},
                                                   shared(this));
    tblContent->setDelegate(shared(this));
    const auto refresh = std::make_shared<UIRefreshControl>();
    refresh->addTarget(this, &HistorySupportRequestViewController::onRefresh, UIControl::ValueChanged);
    tblContent->setRefreshControl(refresh);
    bindData(false, true);
}

void HistorySupportRequestViewController::bindData(bool isRefresh, bool loading) {
    showLoading(loading);
    const auto received = [=, this](const auto& tickets, const auto&) {
        showLoading(false);
        if (tickets) listRequest = *tickets;
        // After a failed restart the totals are 0, so canLoadMore() is false and the reload folds
        // the loading row away.
        if (tickets || isRefresh) tblContent->reloadData(); // after a failed restart no next page is on its way
    };
    viewModel->fetchRequestTickets(isRefresh, whileOpen(received));
}

void HistorySupportRequestViewController::onRefresh() {
    bindData(true, false);
    // The refresh control is told to stop without waiting for the answer; the old tickets stay in
    // view meanwhile.
    runOnUIThread(this, [this] { tblContent->refreshControl()->endRefreshing(); });
}

qsizetype HistorySupportRequestViewController::numberOfRowsInSection(UITableView&, qsizetype section) {
    // An empty list counts as one row, for the notice that there are no tickets. That holds before
    // the first answer too.
    return section == Tickets ? qMax(listRequest.size(), 1) : 1;
}

double HistorySupportRequestViewController::heightForRowAt(UITableView& table, IndexPath at) {
    // The loading row is hidden by a height of 0 and not removed, so its section keeps one row.
    if (at.section == Loading) return viewModel->canLoadMore() ? UITableView::automaticDimension : 0;
    return listRequest.isEmpty() ? table.frame().height() : UITableView::automaticDimension;
}

std::shared_ptr<UITableViewCell> HistorySupportRequestViewController::cellForRowAt(UITableView& table, IndexPath at) {
    if (at.section == Tickets) return ticketRow(table, listRequest, at.row);
    const auto cell = table.dequeueReusableCell<LoadingTableViewCell>();
    cell->showLoadding(viewModel->canLoadMore());
    return cell;
}

void HistorySupportRequestViewController::willDisplay(UITableView&, UITableViewCell&, IndexPath at) {
    // With 15 tickets, row 14 asks for more; with none, no row equals -1. Should several rows ask
    // at once, the view model drops the calls made during a request.
    if (at.row != listRequest.size() - 1 || !viewModel->canLoadMore()) return;
    delay(this, 1s, whileOpen([this] { bindData(false, false); }));
}

void HistorySupportRequestViewController::didSelectRowAt(UITableView&, IndexPath at) {
    // The notice is row 0 of an empty list, so the check of the size keeps a tap on it from
    // reading a ticket.
    if (at.section == Tickets && at.row < listRequest.size())
        WireframeService::open(Route::SUPPORT_TICKET_INFO, listRequest[at.row].ticketId, shared(this));
}
