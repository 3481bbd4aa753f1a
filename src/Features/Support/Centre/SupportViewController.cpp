/*
 * Builds the support centre as a table of three fixed rows and fetches the tickets whenever the
 * screen appears. The answer is kept in historyRequests, from which both the height and the
 * content of the ticket row are taken on reload. Taps inside the cells come back through callbacks
 * and end in open, which names this screen as the source.
 */
#include "Features/Support/Centre/SupportViewController.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Support/Centre/ContactInfoCell.h"
#include "Features/Support/Centre/HistoryRequestSupportLatestCell.h"
#include "Features/Support/Centre/RequestSupportHeader.h"
#include "Features/Support/Texts.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<SupportViewController> registered;

void SupportViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(
        *naviBox, NavigationBarView::transparent(String::trung_tam_ho_tro(), "ic_clock_rewind"), shared(this));
    tbContent->setDelegate(shared(this));
    loadView<CustomButtonView>()->addToParent(*submitView, StringVi::new_request_button,
                                              weakly(this, [this] { open(Route::CREATE_SUPPORT_TICKET); }));
}

// Fetching here and not in viewDidLoad brings the list up to date after the user returns, for
// instance from creating a ticket.
void SupportViewController::viewDidAppear() {
    BaseViewController::viewDidAppear();
    showLoading(true);
    const auto received = [this](const auto& tickets, const auto&) {
        showLoading(false);
        // Without an answer the tickets from an earlier visit stay on screen.
        if (!tickets) return;
        historyRequests = *tickets;
        tbContent->reloadData();
    };
    viewModel->fetchRequestTickets(true, weakly(this, received), "2");
}

double SupportViewController::heightForRowAt(UITableView&, IndexPath at) {
    if (at.row == Header) return RequestSupportHeader::height;
    // Must follow the same list that setData receives below, or the inner table would be cut off
    // or leave a gap.
    if (at.row == Latest) return HistoryRequestSupportLatestCell::heightFor(historyRequests.size());
    return UITableView::automaticDimension;
}

std::shared_ptr<UITableViewCell> SupportViewController::cellForRowAt(UITableView& table, IndexPath at) {
    if (at.row == Contact) return table.dequeueReusableCell<ContactInfoCell>();
    if (at.row == Header) {
        const auto header = table.dequeueReusableCell<RequestSupportHeader>();
        // Set at each dequeue, as a reused cell may still hold an earlier callback.
        header->handleViewAll = weakly(this, [this] { open(Route::HISTORY_SUPPORT_TICKET); });
        return header;
    }
    const auto latest = table.dequeueReusableCell<HistoryRequestSupportLatestCell>();
    latest->setData(historyRequests);
    latest->handleSelectedRow = weakly(this, [this](const QString& id) { open(Route::SUPPORT_TICKET_INFO, id); });
    return latest;
}

void SupportViewController::open(Route route, const std::any& data) {
    WireframeService::open(route, data, shared(this));
}
