/*
 * Declares a header row of fixed height that leaves the reaction to a tap to its owner.
 */
#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UILabel.h"

class RequestSupportHeader : public BaseTableViewCell {
public:
    static constexpr double height = 45;

    std::function<void()> handleViewAll;

    void awakeFromNib() override;
    void onTapViewHandler(UIView&) override;

private:
    Outlet<UILabel> viewAllLabel{this, "viewAllLabel"};
};
