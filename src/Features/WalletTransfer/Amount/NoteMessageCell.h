#pragma once

#include "Features/Bases/Inputs/MultilineInputView.h"
#include "Features/Bases/Views/BaseTableViewCell.h"

// The message for the recipient. What was typed lives in the cell.
class NoteMessageCell : public BaseTableViewCell, public MultilineInputDelegate {
public:
    static constexpr double height = 150;

    std::function<void(const QString& note)> noteCallBack; // after every change

    void awakeFromNib() override;
    void inputViewDidChanged(MultilineInputView*, const QString& value) override;

private:
    Outlet<MultilineInputView> noteInputView{this, "noteInputView"};
};
