#pragma once

#include "Features/Bills/Lists/BillListViewController.h"

// All saved bills, to open, delete and add to. With `true` under the code of a top-up service in its input, it is the
// list of saved phone numbers.
class MyBillsViewController : public BillListViewController {
public:
    void viewDidLoad() override;
    void onRightButtonPress() override;
    void handlerError400() override {}

private:
    bool fromTopupMobil() const;
    QList<Row> makeRows() override;
    Row emptyRow();
    void askToDelete(const ResponseMyBill& bill);
    void deleteMyBill(const ResponseMyBill& bill);
    void onPressAddInvoice();

    bool isEdit = false;

    Outlet<UIView> bottomView{this, "bottomView"};
    Outlet<UIView> buttonButtonBox{this, "buttonButtonBox"};
};
