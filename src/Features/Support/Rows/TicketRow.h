#pragma once

#include "Cores/Networking/API/Requests/RequestSupport.h"
#include "Platform/UIKit/UITableView.h"

// The row of a list of tickets; a list without any has one row that says so.
std::shared_ptr<UITableViewCell> ticketRow(UITableView& table, const QList<RequestSupport::SupportTicket>& tickets,
                                           qsizetype row);
