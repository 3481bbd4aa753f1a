/*
 * Holds the service rows of a sheet for adding a bill. The owner calls configData() first, then
 * reads the height and shows the view; the table is loaded when the view enters its parent.
 */
#pragma once

#include "Features/Bases/Banks/CardIconHorizontalCell.h"
#include "Features/Bases/Sheets/ModalChild.h"
#include "Features/Bills/BillServices.h"
#include "Platform/UIKit/UITableView.h"

// The content of a sheet: the bill services, to add a bill of one of them.
class ModalViewAddInvoice : public UIView,
                            public ModalChild,
                            public UITableViewDelegate,
                            public CardIconHorizontalCellDelegate {
public:
    // Appends, so a second call would list the services twice. Only the first service group is
    // used, or a default one if there is none.
    void configData() { cellData += activeServiceRows(serviceGroups().value(0)); }
    // Leaves room for two more rows: three service rows give (3 + 2) * 64 = 320.
    double calculatorHeightOfView() const { return static_cast<double>(cellData.size() + 2) * 64; }

    std::function<void(const ResponseAppConfig::SubService&)> onHandlePressUtilIcon; // when the sheet has closed

    void awakeFromNib() override { tableBody->setDelegate(shared(this)); }
    void didMoveToSuperview() override { tableBody->reloadData(); }

private:
    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return cellData.size(); }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void onPressUtilIcon(const ResponseAppConfig::SubService& uti) override;

    QList<ServiceRow> cellData;

    Outlet<UITableView> tableBody{this, "tableBody"};
};
