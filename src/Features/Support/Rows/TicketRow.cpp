/*
 * Picks and fills the cell for one row of a ticket list.
 */
#include "Features/Support/Rows/TicketRow.h"

#include "Features/Support/Rows/HistoryRequestSupportCell.h"
#include "Features/Support/Rows/NotFoundLateSupportsCell.h"

std::shared_ptr<UITableViewCell> ticketRow(UITableView& table, const QList<RequestSupport::SupportTicket>& tickets,
                                           qsizetype row) {
    // Checked first, because an empty list still has a row 0, for which tickets[row] would be out
    // of range.
    if (tickets.isEmpty()) return table.dequeueReusableCell<NotFoundLateSupportsCell>();
    const auto cell = table.dequeueReusableCell<HistoryRequestSupportCell>();
    cell->setData(tickets[row]);
    return cell;
}
