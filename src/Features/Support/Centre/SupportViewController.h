/*
 * Declares a screen that is its own table's delegate. The Row values tie the table methods
 * together: each serves as a row index, and the last one as the row count.
 */
#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Support/RequestSupportViewModel.h"
#include "Platform/UIKit/UITableView.h"
#include "Supports/Router/Route.h"

// The support centre: the two latest tickets, how to reach the operator, and the way to a new ticket.
class SupportViewController : public BaseViewController, public UITableViewDelegate {
public:
    void viewDidLoad() override;
    void viewDidAppear() override;
    void onRightButtonPress() override { open(Route::HISTORY_SUPPORT_TICKET); }
    // Replaces the base class's reaction to this error with none.
    void handlerError400() override {}

private:
    // The order is the order on screen. A new row goes before RowCount and needs its branch in
    // heightForRowAt and cellForRowAt.
    enum Row { Header, Latest, Contact, RowCount };

    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return RowCount; }
    double heightForRowAt(UITableView&, IndexPath at) override;
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void open(Route route, const std::any& data = {});

    const std::shared_ptr<RequestSupportViewModel> viewModel = std::make_shared<RequestSupportViewModel>();
    // Empty until the first answer, during which time the ticket row shows its placeholder.
    QList<RequestSupport::SupportTicket> historyRequests;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UITableView> tbContent{this, "tbContent"};
    Outlet<UIView> submitView{this, "submitView"};
};
