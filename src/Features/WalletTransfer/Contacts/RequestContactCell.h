#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"

// Stands in place of the contacts while the address book may not be read, and asks for that.
class RequestContactCell : public BaseTableViewCell {
public:
    static constexpr double minHeight = 250;

    std::function<void()> requestCallback;

    void awakeFromNib() override;

private:
    Outlet<UIView> buttonBox{this, "buttonBox"};
};
