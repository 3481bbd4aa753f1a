/*
 * The table draws on two sources: listRequest for the tickets, and the view model for whether more
 * pages follow. Both change when a page arrives, and the reload after it brings the table in line.
 */
#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Support/RequestSupportViewModel.h"
#include "Platform/UIKit/UITableView.h"

// All of the user's tickets. The next page comes when the last ticket comes into view.
class HistorySupportRequestViewController : public BaseViewController, public UITableViewDelegate {
public:
    void viewDidLoad() override;
    void handlerError400() override {}

private:
    // The values are the table's section numbers, 0 and 1. SectionCount must stay last, as
    // numberOfSections() returns it.
    enum Section { Tickets, Loading, SectionCount };

    // isRefresh starts again at the first page; loading shows the screen's loading view, which
    // only the first request does.
    void bindData(bool isRefresh, bool loading);
    void onRefresh();

    qsizetype numberOfSections(UITableView&) override { return SectionCount; }
    qsizetype numberOfRowsInSection(UITableView&, qsizetype section) override;
    double heightForRowAt(UITableView& table, IndexPath at) override;
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void willDisplay(UITableView&, UITableViewCell&, IndexPath at) override;
    void didSelectRowAt(UITableView&, IndexPath at) override;

    const std::shared_ptr<RequestSupportViewModel> viewModel = std::make_shared<RequestSupportViewModel>();
    QList<RequestSupport::SupportTicket> listRequest; // stays while the view model starts anew

    Outlet<UIView> headerView{this, "headerView"};
    Outlet<UITableView> tblContent{this, "tblContent"};
};
