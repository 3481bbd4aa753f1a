/*
 * Fills the summary from an incident, or hides the view when it is handed something else.
 */
#include "Features/Support/Prototype/SupportSummaryView.h"

#include "Supports/Extensions/String+Color.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<SupportSummaryView> registered;

void SupportSummaryView::setData(const SupportHistoryModel& data) {
    const bool isDone = data.status == SupportHistoryModel::SUCCESS;
    boxStatus->setBackgroundColor(hex2UIColor(isDone ? "4DD077" : "FDB913"));
    labelStatus->setText(isDone ? String::da_xu_ly() : String::dang_xu_ly());
    labelTitle->setText(data.title);
    labelTime->setText(data.time + " | ID:" + data.id);
}

void SupportSummaryView::showIfIncident(const std::any& data) {
    // The pointer form of any_cast gives null for another type or an empty any; the reference form
    // would throw.
    const auto* incident = std::any_cast<SupportHistoryModel>(&data);
    setHidden(!incident);
    if (incident) setData(*incident);
}
