/*
 * Fills a reusable row with a saved bill and reports presses on it to the screen. awakeFromNib()
 * connects the buttons; setData() then keeps a copy of the bill, which tell() hands to the action
 * that the screen has set.
 */
#include "Features/Bills/Lists/SavedBillTableViewCell.h"

#include "Features/Bases/Providers/PickProviderCell.h"
#include "Features/Bills/Texts.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<SavedBillTableViewCell> registered;

void SavedBillTableViewCell::awakeFromNib() {
    loadView<CustomButtonView>()->addToParent(*buttonThanhToanView, String::thanh_toan(),
                                              weakly(this, [this] { onPressPayment(); }));
    // Leads to the same action as the pay button, for a bill with nothing due.
    buttonChuaToiKy->addTarget(this, &SavedBillTableViewCell::onPressPayment, UIControl::TouchUpInside);
    buttonDelete->addTarget(this, &SavedBillTableViewCell::onPressDelete, UIControl::TouchUpInside);
}

void SavedBillTableViewCell::setData(const BillData& row, bool isEdit) {
    using MultiLangueString::text;
    data = row.data;
    showProviderLogo(*iconImage, row.icon);
    labelProvider->setText(text(data.providerName.value_or("")));
    labelCustomer->setText(text(data.customerName.value_or("")));
    labelBill->setText(text(data.customerCode.value_or("")));
    labelAmount->setText(money(data.totalAmount.value_or(0)));
    labelChuaToiKy->setText(data.isExtendBill() ? String::gia_han_them() : String::chua_toi_ky());
    // Just one of the three ends shows: outside editing an amount of 50000 gives the due view and
    // 0 gives buttonChuaToiKy, while editing gives the delete button for both.
    viewDue->setHidden(isEdit || !isDue(data));
    buttonChuaToiKy->setHidden(isEdit || isDue(data));
    buttonDelete->setHidden(!isEdit);
    lineView->setBackgroundColor(hex2UIColor(row.isLast ? "FFFFFF" : "EDEDEE"));
}

// With a copy, as the row may be filled anew meanwhile.
void SavedBillTableViewCell::tell(const Action& action) const {
    if (action) action(ResponseMyBill(data));
}
