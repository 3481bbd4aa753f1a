/*
 * Puts a row for the points above the sources and closes itself before a detour. Each reload of
 * the table fills that row from the shared PointsPrice, which in turn reloads the table once its
 * answer is in.
 */
#include "Features/Bases/Sources/Pickers/PaymentCardSelectorViewController.h"

#include "Features/Bases/Sources/Rows/SubBalanceTableCell.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<PaymentCardSelectorViewController> registered;

void PaymentCardSelectorViewController::addFirstRows() {
    if (!input.points) return;
    titleView->setHidden(true);
    addTitleRow(String::orvane_title());
    const auto choosePoints = [this] {
        // While no quote has come, a tap does nothing.
        if (const auto& quote = input.points->quote) choose(*quote);
    };
    cellData.append({[this] { return pointsCell(); }, choosePoints});
    addTitleRow(String::nguon_tien_giao_dich());
}

std::shared_ptr<UITableViewCell> PaymentCardSelectorViewController::pointsCell() {
    const auto cell = tableBody->dequeueReusableCell<SubBalanceTableCell>();
    // Set before updateView, which hands it on to the price; the other way round, the price would
    // get the callback of the row's former use.
    cell->updateOrvaneAfterAsync = weakly(this, [this] { tableBody->reloadData(); });
    cell->updateView(*input.points, input.needAmount);
    cell->isSelectedMethod(input.selectedSubBalance.has_value());
    return cell;
}

void PaymentCardSelectorViewController::openDetour(Route route, const std::any& data) {
    dismissViewController(true, [this, route, data] {
        const auto self = shared(this);
        WireframeService::open(route, ScreenInput{data, self, self});
    });
}

void PaymentCardSelectorViewController::topupEnded(TransactionStatus status) {
    // A failure sends the status alone, without "from" or "card".
    sendToDelegate(status == TransactionStatus::FAIL ? Dictionary{{Report::topupState, status}} : topupReport(status));
}
