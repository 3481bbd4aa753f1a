#include "Features/Bases/Sources/Pickers/PaymentCardSelectorViewController.h"

#include "Features/Bases/Sources/Rows/SubBalanceTableCell.h"
#include "Features/Bases/Sources/SofCellDelegate.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<PaymentCardSelectorViewController> registered;

void PaymentCardSelectorViewController::readInput(const Dictionary& input) {
    SourcePicker::readInput(input);
    selectedSubBalance = value<Orvane::ResponseOrvaneExchange>(input, "selectedSubBalance");
    orvane = input.value("orvane");
}

void PaymentCardSelectorViewController::addFirstRows() {
    if (!hasSubBalance) return;
    titleView->setHidden(true);
    addTitleRow(String::orvane_title());
    cellData.append({[this] { return pointsCell(); }, [this] { choosePoints(); }});
    addTitleRow(String::nguon_tien_giao_dich());
}

std::shared_ptr<UITableViewCell> PaymentCardSelectorViewController::pointsCell() {
    const auto cell = tableBody->dequeueReusableCell<SubBalanceTableCell>();
    cell->updateView(orvane, needAmount);
    cell->isSelectedMethod(orvane.has_value() && selectedSubBalance && !selectedCard);
    cell->updateOrvaneAfterAsync = weakly(this, [this](const auto& quote) {
        orvane = anyOf(quote);
        tableBody->reloadData();
    });
    return cell;
}

void PaymentCardSelectorViewController::choosePoints() {
    if (orvane.type() == typeid(Orvane::ResponseOrvaneExchange)) choose(orvane);
}

void PaymentCardSelectorViewController::openDetour(Route route, const std::any& data) {
    dismissViewController(true, [this, route, data] {
        const auto self = shared(this);
        WireframeService::open(route, ScreenInput{data, self, self});
    });
}

void PaymentCardSelectorViewController::topupEnded(TransactionStatus status) {
    sendToDelegate(status == TransactionStatus::FAIL ? Dictionary{{Report::topupState, status}} : topupReport(status));
}
