#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bills/Lists/BillRows.h"
#include "Platform/UIKit/UIControl.h"
#include "Platform/UIKit/UITableViewCell.h"

// A saved bill. It ends in what is due and a button to pay, in the word that nothing is, or in a button to delete it.
class SavedBillTableViewCell : public UITableViewCell {
public:
    using Action = std::function<void(const ResponseMyBill&)>;

    void setData(const BillData& row, bool isEdit);
    const ResponseMyBill& bill() const { return data; }

    Action onHandlePayment; // also of a bill that is not due
    Action onHandleDelete;

    void awakeFromNib() override;

private:
    void onPressPayment() { tell(onHandlePayment); }
    void onPressDelete() { tell(onHandleDelete); }
    void tell(const Action& action) const;

    ResponseMyBill data;

    Outlet<UIImageView> iconImage{this, "iconImage"};
    Outlet<UILabel> labelProvider{this, "labelProvider"};
    Outlet<UILabel> labelCustomer{this, "labelCustomer"};
    Outlet<UILabel> labelBill{this, "labelBill"};
    Outlet<UIView> viewDue{this, "viewDue"};
    Outlet<UILabel> labelAmount{this, "labelAmount"};
    Outlet<UIView> buttonThanhToanView{this, "buttonThanhToanView"};
    Outlet<UIControl> buttonChuaToiKy{this, "buttonChuaToiKy"};
    Outlet<UILabel> labelChuaToiKy{this, "labelChuaToiKy"};
    Outlet<UIControl> buttonDelete{this, "buttonDelete"};
    Outlet<UIView> lineView{this, "lineView"};
};
