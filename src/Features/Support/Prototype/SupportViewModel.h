#pragma once

#include "Features/Bases/ViewModels/BaseViewModel.h"

#include <variant>

// The prototype works on sample data in memory. It sends nothing, and no flow opens it.

struct SupportNormalQuestionModel {
    QString title, questionId, content;
};

struct SupportHelpModel {
    QString title, icon, phone;
};

struct SupportHistoryModel {
    enum SupportHistoryStatusEnum { PENDING, SUCCESS };

    QString id, title, time;
    SupportHistoryStatusEnum status;
};

// A section of the help centre: a heading, its first items and a row that shows the rest.
struct SupportModel {
    using Item = std::variant<SupportNormalQuestionModel, SupportHelpModel, SupportHistoryModel>;

    QString title;
    qsizetype defaultNumberItems;
    QList<Item> items;
    bool expanded = false;

    bool hasReadMore() const { return defaultNumberItems < items.size(); }
    bool showsReadMore() const { return hasReadMore() && !expanded; }
    qsizetype itemCount() const { return showsReadMore() ? defaultNumberItems + 2 : items.size() + 1; }
};

class SupportViewModel : public BaseViewModel {
public:
    SupportViewModel();

    QList<SupportModel> sections;
};
