/*
 * Shows the saved bills or the saved phone numbers and lets the user delete them; the bill list
 * can also add one. makeRows() takes what the view model holds and builds each row for viewing or
 * for deleting, depending on isEdit. A deletion goes from the row through askToDelete() and its
 * alert to deleteMyBill(), which loads the list again. Adding opens a sheet of services and then
 * the chosen service.
 */
#include "Features/Bills/Saved/MyBillsViewController.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Bills/Lists/NoneBillSavedTableCell.h"
#include "Features/Bills/Saved/ModalViewAddInvoice.h"
#include "Features/Bills/Texts.h"
#include "Supports/Configuration/UtilitiesDashBoard.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<MyBillsViewController> registered;

void MyBillsViewController::viewDidLoad() {
    BillListViewController::viewDidLoad();
    addBar(fromTopupMobil() ? String::danh_sach_cua_toi() : String::hoa_don_cua_toi(), String::sua());
    loadView<CustomButtonView>()->addToParent(*buttonButtonBox, String::them_hoa_don(),
                                              whileOpen([this] { onPressAddInvoice(); }));
    bottomView->setHidden(fromTopupMobil());
    // Draws what the view model already holds. For phone numbers no request follows here, though
    // pulling down or returning to the screen still makes one.
    showRows();
    if (!fromTopupMobil()) getMyBill();
}

bool MyBillsViewController::fromTopupMobil() const {
    // TOPUP_MOBILE decides whenever it is present, even as false; TOPUP_DATA counts only without
    // it.
    return inputValue<bool>(UtilitiesDashBoard::TOPUP_MOBILE)
        .value_or(inputValue<bool>(UtilitiesDashBoard::TOPUP_DATA) == true);
}

// --- The list

auto MyBillsViewController::makeRows() -> QList<Row> {
    // A copy, so that the filter below leaves the view model's list whole.
    auto bills = billingViewModel->responseMyBill;
    if (fromTopupMobil())
        bills.removeIf([](const auto& bill) { return !UtilitiesDashBoard::of(bill.service.value_or("")).isTopup; });
    const auto onDelete = whileOpen([this](const ResponseMyBill& bill) { askToDelete(bill); });

    QList<Row> rows{titleRow({fromTopupMobil() ? String::so_dien_thoai_da_luu() : String::hoa_don_da_luu()})};
    // Passing onDelete is what puts a row in its deleting form.
    for (const auto& bill : savedBillRows(bills)) rows.append(isEdit ? billRow(bill, onDelete) : billRow(bill));
    // Tested after the filter, so saved bills with no top-up among them still give the empty row
    // in the list of phone numbers.
    if (bills.isEmpty()) rows.append(emptyRow());
    return rows;
}

auto MyBillsViewController::emptyRow() -> Row {
    return [this] {
        const auto cell = tableBody->dequeueReusableCell<NoneBillSavedTableCell>();
        cell->setData({fromTopupMobil() ? String::chua_co_sdt_duoc_luu() : String::chua_co_hoa_don_duoc_luu()});
        return cell;
    };
}

// --- Deleting and adding

void MyBillsViewController::onRightButtonPress() {
    isEdit = !isEdit;
    naviView->showTextRight(true, isEdit ? String::xong() : String::sua());
    // Each row was built with or without its delete action, so a change of isEdit needs new rows.
    showRows();
}

void MyBillsViewController::askToDelete(const ResponseMyBill& bill) {
    const bool isPhone = fromTopupMobil();
    showModalAlertV2(
        {.topTitle = isPhone ? String::xoa_so_dien_thoai() : String::xoa_hoa_don(),
         .image = "image_alert_delete_bill",
         .title = isPhone ? String::ban_co_chac_muon_xoa_so_dien_thoai() : String::ban_co_chac_muon_xoa_hoa_don(),
         .titleFont = "KoHo-Bold",
         .titleSize = 16,
         .textSubmit = String::xoa(),
         .onSubmit = whileOpen([this, bill] { deleteMyBill(bill); }),
         .showTopUnderLine = true});
}

void MyBillsViewController::deleteMyBill(const ResponseMyBill& bill) {
    const auto onAnswer = [this](bool isDeleted, const std::optional<AppError>& error) {
        // The deleted row goes only with the reloaded list; nothing is removed from the rows here.
        if (isDeleted) getMyBill();
        if (error) showFailure(error);
    };
    billingViewModel->deleteMyBillDetail(bill, whileLoading(onAnswer));
}

void MyBillsViewController::onPressAddInvoice() {
    const auto grid = loadView<ModalViewAddInvoice>();
    // Has to come before calculatorHeightOfView(), which would otherwise count no rows and give
    // 128.
    grid->configData();
    grid->onHandlePressUtilIcon = whileOpen([this](const ResponseAppConfig::SubService& chosen) {
        WireframeService::open(chosen.service, chosen, shared(this));
    });
    openModal({.showSubmit = false,
               .title = String::them_moi_hoa_don(),
               .contentHeight = grid->calculatorHeightOfView(),
               .childView = grid,
               .showNaviUnderline = true});
}
