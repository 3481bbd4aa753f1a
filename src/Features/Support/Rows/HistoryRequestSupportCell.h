/*
 * A table row for one ticket, drawn by the card inside it.
 */
#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Features/Support/Rows/TicketCardView.h"

class HistoryRequestSupportCell : public BaseTableViewCell {
public:
    static constexpr double height = 120;

    /* The short form, without the ticket's issue. */
    void setData(const RequestSupport::SupportTicket& data) { card->show(data); }

private:
    Outlet<TicketCardView> card{this, "card"};
};
