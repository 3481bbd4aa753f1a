/*
 * Loads the saved bills into a table and opens the one that is tapped. getMyBill() asks the view
 * model and then calls showRows(), which has the subclass build its rows through makeRows() and
 * reloads the table. A row is a function that makes its cell when the table asks for it. Pulling
 * down and coming back from another screen both start again at getMyBill().
 */
#include "Features/Bills/Lists/BillListViewController.h"

#include "Features/Bills/Lists/SavedBillTableViewCell.h"
#include "Features/Bills/Lists/TitleTableCell.h"
#include "Platform/UIKit/UIRefreshControl.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/MainThread.h"

void BillListViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    const auto control = std::make_shared<UIRefreshControl>();
    control->addTarget(this, &BillListViewController::refresh, UIControl::ValueChanged);
    tableBody->setRefreshControl(control);
    tableBody->setDelegate(shared(this));
}

// The screen above may have paid, saved or deleted a bill.
void BillListViewController::onCloseController(const Dictionary& data) {
    BaseViewController::onCloseController(data);
    // The key alone stops the reload, even when its value is false.
    if (!reloadsOnReturn() || value<bool>(data, Report::popTopHomeTokenExprire).has_value()) return;
    runOnUIThread(this, whileOpen([this] { getMyBill(); }));
}

void BillListViewController::refresh() {
    tableBody->refreshControl()->endRefreshing();
    getMyBill();
}

void BillListViewController::getMyBill() {
    billingViewModel->getMyBill(whileLoading([this] { showRows(); }));
}

void BillListViewController::showRows() {
    // The rows are replaced before the reload, because numberOfRowsInSection() and cellForRowAt()
    // read cellData.
    cellData = makeRows();
    tableBody->reloadData();
}

auto BillListViewController::titleRow(const TitleData& title, double marginTop) -> Row {
    return [this, title, marginTop] {
        const auto cell = tableBody->dequeueReusableCell<TitleTableCell>();
        cell->setData(title, marginTop, whileOpen([this] { openScreen(Route::MY_BILL, {}); }));
        return cell;
    };
}

auto BillListViewController::billRow(const BillData& bill, SavedBillTableViewCell::Action onDelete) -> Row {
    return [this, bill, onDelete] {
        const auto cell = tableBody->dequeueReusableCell<SavedBillTableViewCell>();
        cell->setData(bill, onDelete != nullptr);
        // Both actions are set on each fill, even a null onDelete, since a reused cell may still
        // hold those of another bill.
        cell->onHandlePayment = whileOpen([this](const ResponseMyBill& saved) { doGetBillStatus(saved); });
        cell->onHandleDelete = onDelete;
        return cell;
    };
}

void BillListViewController::didSelectRowAt(UITableView& table, IndexPath at) {
    // Headings and other cells fail the cast, so a tap on them does nothing.
    if (const auto cell = std::dynamic_pointer_cast<SavedBillTableViewCell>(table.cellForRow(at)))
        onPressBill(cell->bill());
}

void BillListViewController::doGetBillStatus(const ResponseMyBill& saved) {
    // With providerActive false the saved copy is opened and no request is made.
    if (saved.providerActive == false) return openScreen(Route::BILL_DETAIL, saved);
    const auto showBill = [this](const std::optional<ResponseMyBill>& bill, const std::optional<AppError>& error) {
        bill ? openScreen(Route::BILL_DETAIL, *bill) : showFailure(error);
    };
    billingViewModel->getMyBillDetail(saved, whileLoading(showBill));
}
