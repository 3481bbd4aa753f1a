/*
 * Shows a list of providers, packages or carriers as rows in a sheet sized to fit them. setData
 * stores the items as variants with a typed callback, modalData describes the sheet, and a tapped
 * row hands its item and the callback to that sheet. Set the items and the notice before
 * modalData, since it works out the height only once.
 */
#include "Features/Bases/Providers/ModalBillingProviderView.h"

#include "Features/Bases/Sheets/ModalViewController.h"
#include "Platform/UIKit/UIWindow.h"

static const Registered<ModalBillingProviderView> registered;

static constexpr double rowHeight = 80, noticeHeight = 70;

void ModalBillingProviderView::setNotice(const QString& notice) {
    labelNotice->setText(notice);
    viewNotice->setHidden(notice.isEmpty());
}

double ModalBillingProviderView::viewHeight() const {
    const double rows = rowHeight * static_cast<double>(data.size());
    const double cap = UIWindow::mainBounds().height() * 0.75;
    // On a screen 800 high the cap is 600: three rows take 240 and get 240 + 80 = 320, while eight
    // rows need 640 and get 600, so the table scrolls.
    return cap < rows ? cap : rows + rowHeight;
}

ModalData ModalBillingProviderView::modalData(const QString& title) {
    return {.showSubmit = false,
            .title = title,
            .contentHeight = viewHeight() + (viewNotice->isHidden() ? 0 : noticeHeight),
            .childView = shared(this),
            .showNaviUnderline = true};
}

std::shared_ptr<UITableViewCell> ModalBillingProviderView::cellForRowAt(UITableView& table, IndexPath at) {
    const auto cell = table.dequeueReusableCell<PickProviderCell>();
    const auto& item = data[at.row];
    const bool isLast = at.row == data.size() - 1;
    // Each kind has its own way to fill the cell. The last branch relies on the variant having
    // just three kinds, as std::get throws on another.
    if (const auto* provider = std::get_if<ResponseBillProvider>(&item))
        cell->setData(*provider, std::nullopt, isLast);
    else if (const auto* package = std::get_if<ResponseMyBill::PackageList>(&item))
        cell->setDataPackage(*package, isLast);
    else
        cell->setDataIfTopupMobile(std::get<TopupMobileDataProvider::TopupProvider>(item), isLast);
    return cell;
}

void ModalBillingProviderView::didSelectRowAt(UITableView&, IndexPath at) {
    // Once the sheet is gone, a tap selects nothing.
    if (const auto sheet = parentVC.lock()) sheet->dismissModal(onSelectItem, data[at.row]);
}
