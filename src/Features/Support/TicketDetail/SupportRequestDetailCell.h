/*
 * The item above a ticket's messages, whose card shows the ticket with its full text.
 */
#pragma once

#include "Features/Bases/Views/BaseCollectionViewCell.h"
#include "Features/Support/Rows/TicketCardView.h"

class SupportRequestDetailCell : public BaseCollectionViewCell {
public:
    void setData(const RequestSupport::SupportTicket& data) { card->showWhole(data); }

private:
    Outlet<TicketCardView> card{this, "card"};
};
