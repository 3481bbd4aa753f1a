#include "Features/Support/Prototype/HelpCentre/SupportVCViewController.h"

#include "Features/Support/Prototype/HelpCentre/SupportHistoryCell.h"
#include "Features/Support/Prototype/HelpCentre/SupportNormalQuestionCell.h"
#include "Features/Support/Prototype/HelpCentre/SupportReadMoreCell.h"
#include "Features/Support/Prototype/HelpCentre/SupportTitleCell.h"
#include "Features/Support/Prototype/HelpCentre/SupportWithIconAndPhoneCell.h"
#include "Features/Support/Texts.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<SupportVCViewController> registered;

void SupportVCViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerBox);
    setTitle(String::trung_tam_ho_tro());
    tableBody->setDelegate(shared(this));
}

qsizetype SupportVCViewController::numberOfRowsInSection(UITableView&, qsizetype section) {
    return viewModel.sections[section].itemCount();
}

bool SupportVCViewController::isReadMore(IndexPath at) const {
    const auto& section = viewModel.sections[at.section];
    return section.showsReadMore() && at.row == section.itemCount() - 1;
}

template <class Cell> static std::shared_ptr<Cell> row(UITableView& table, const auto&... data) {
    const auto cell = table.dequeueReusableCell<Cell>();
    cell->setData(data...);
    return cell;
}

std::shared_ptr<UITableViewCell> SupportVCViewController::cellForRowAt(UITableView& table, IndexPath at) {
    const auto& section = viewModel.sections[at.section];
    const bool isFirst = at.section == 0;
    if (at.row == 0) return row<SupportTitleCell>(table, section.title, isFirst ? 20 : 16, isFirst ? 15 : 8);
    if (isReadMore(at)) {
        const auto cell = table.dequeueReusableCell<SupportReadMoreCell>();
        cell->setTitle(isFirst ? String::xem_them()
                               : String::xem_tat_ca() + QString(" (%1)").arg(section.items.size()));
        return cell;
    }
    const auto& item = section.items[at.row - 1];
    if (const auto* question = std::get_if<SupportNormalQuestionModel>(&item))
        return row<SupportNormalQuestionCell>(table, question->title);
    if (const auto* contact = std::get_if<SupportHelpModel>(&item))
        return row<SupportWithIconAndPhoneCell>(table, contact->title, contact->icon, contact->phone);
    return row<SupportHistoryCell>(table, std::get<SupportHistoryModel>(item));
}

void SupportVCViewController::didSelectRowAt(UITableView& table, IndexPath at) {
    auto& section = viewModel.sections[at.section];
    if (at.row == 0) return;
    if (isReadMore(at)) {
        section.expanded = true;
        return table.reloadData();
    }
    const auto& item = section.items[at.row - 1];
    if (const auto* question = std::get_if<SupportNormalQuestionModel>(&item))
        ZPay::shared()->showVC("SupportDetailViewController", *question, shared(this));
    if (const auto* incident = std::get_if<SupportHistoryModel>(&item))
        ZPay::shared()->showVC("SupportRequestedViewController", *incident, shared(this));
}
