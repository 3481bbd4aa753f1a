/*
 * Shows the tickets in a table of its own inside the cell. setData stores the list before
 * reloading, since the row methods read from it.
 */
#include "Features/Support/Centre/HistoryRequestSupportLatestCell.h"

#include "Features/Support/Rows/HistoryRequestSupportCell.h"
#include "Features/Support/Rows/NotFoundLateSupportsCell.h"
#include "Features/Support/Rows/TicketRow.h"

static const Registered<HistoryRequestSupportLatestCell> registered;

double HistoryRequestSupportLatestCell::heightFor(qsizetype tickets) {
    // Two tickets take twice the height of one; none takes that of the "not found" row.
    return tickets == 0 ? NotFoundLateSupportsCell::height : double(tickets) * HistoryRequestSupportCell::height;
}

void HistoryRequestSupportLatestCell::setData(const QList<RequestSupport::SupportTicket>& data) {
    listRequest = data;
    tblContent->setDelegate(shared(this));
    tblContent->reloadData();
}

std::shared_ptr<UITableViewCell> HistoryRequestSupportLatestCell::cellForRowAt(UITableView& table, IndexPath at) {
    return ticketRow(table, listRequest, at.row);
}

void HistoryRequestSupportLatestCell::didSelectRowAt(UITableView&, IndexPath at) {
    // With no tickets, row 0 is the placeholder, and 0 < 0 keeps a tap on it from reading the
    // list.
    if (at.row < listRequest.size() && handleSelectedRow) handleSelectedRow(listRequest[at.row].ticketId);
}
