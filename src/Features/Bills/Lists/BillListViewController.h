#pragma once

#include "Features/Bills/BillViewController.h"
#include "Features/Bills/Lists/BillRows.h"
#include "Platform/UIKit/UITableView.h"

// What the hub and the saved bills share: a table, "tableBody", that loads the saved bills and leads to them.
class BillListViewController : public BillViewController, public UITableViewDelegate {
public:
    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;

protected:
    using Row = std::function<std::shared_ptr<UITableViewCell>()>;

    virtual QList<Row> makeRows() = 0;
    virtual bool reloadsOnReturn() const { return true; }
    virtual void onPressBill(const ResponseMyBill& bill) { doGetBillStatus(bill); }

    Row titleRow(const TitleData& title, double marginTop = 24);
    // With a way to delete it, the row shows nothing else at its end.
    Row billRow(const BillData& bill, std::function<void(const ResponseMyBill&)> onDelete = nullptr);

    void showRows();
    void getMyBill();
    void doGetBillStatus(const ResponseMyBill& saved); // opens it as it stands now

    Outlet<UITableView> tableBody{this, "tableBody"};

private:
    void refresh();

    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return cellData.size(); }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView&, IndexPath at) override { return cellData[at.row](); }
    void didSelectRowAt(UITableView& table, IndexPath at) override;

    QList<Row> cellData;
};
