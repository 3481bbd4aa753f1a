/*
 * Shows the service icons in a sheet and passes the pressed one on through it.
 */
#include "Features/Bills/Saved/ModalViewAddInvoice.h"

#include "Features/Bases/Sheets/ModalViewController.h"

static const Registered<ModalViewAddInvoice> registered;

std::shared_ptr<UITableViewCell> ModalViewAddInvoice::cellForRowAt(UITableView& table, IndexPath at) {
    const auto cell = table.dequeueReusableCell<CardIconHorizontalCell>();
    cell->delegate = shared(this);
    cell->showIconsUtility(cellData[at.row]);
    return cell;
}

void ModalViewAddInvoice::onPressUtilIcon(const ResponseAppConfig::SubService& uti) {
    // The sheet is given the callback together with the service; without a sheet the press is
    // ignored.
    if (const auto sheet = parentVC.lock()) sheet->dismissModal(onHandlePressUtilIcon, uti);
}
