/*
 * Writes a ticket into the card's labels; the whole form builds on the short one.
 */
#include "Features/Support/Rows/TicketCardView.h"
#include "Features/Support/Texts.h"

static const Registered<TicketCardView> registered;

void TicketCardView::show(const RequestSupport::SupportTicket& ticket) {
    titleLabel->setText(ticket.topic);
    contentLabel->setText(ticket.description);
    timeCodeLabel->setText(ticket.createDateFormatted() + " | " + String::support_request_id() + ": " +
                           ticket.ticketId);
    statusView->setBackgroundColor(ticket.statusBackgournd());
    statusLabel->setText(ticket.statusText());
}

void TicketCardView::showWhole(const RequestSupport::SupportTicket& ticket) {
    // Comes first, since it sets the title to the topic alone and would wipe out the issue.
    show(ticket);
    if (ticket.issue) titleLabel->setText(ticket.topic + " - " + *ticket.issue);
    // In UIKit 0 lifts the limit on lines.
    titleLabel->setNumberOfLines(0);
    contentLabel->setNumberOfLines(0);
}
