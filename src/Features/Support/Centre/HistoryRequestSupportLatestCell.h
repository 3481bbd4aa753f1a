/*
 * Declares a table cell that is the delegate of its inner table, so the outer table sees one row
 * however many tickets there are.
 */
#pragma once

#include "Cores/Networking/API/Requests/RequestSupport.h"
#include "Platform/UIKit/UITableView.h"

// One row of the support centre that holds the latest tickets.
class HistoryRequestSupportLatestCell : public UITableViewCell, public UITableViewDelegate {
public:
    static double heightFor(qsizetype tickets);

    void setData(const QList<RequestSupport::SupportTicket>& data);

    std::function<void(const QString& ticketId)> handleSelectedRow;

private:
    // Never 0, so that an empty list still has a row for its placeholder.
    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return qMax(listRequest.size(), 1); }
    // The height of a single row: three tickets give heightFor(1), none gives heightFor(0).
    double heightForRowAt(UITableView&, IndexPath) override { return heightFor(qMin(listRequest.size(), 1)); }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void didSelectRowAt(UITableView&, IndexPath at) override;

    QList<RequestSupport::SupportTicket> listRequest;

    Outlet<UITableView> tblContent{this, "tblContent"};
};
