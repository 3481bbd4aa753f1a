/*
 * Declares a heading cell that is wired in awakeFromNib() and can then be filled again and again
 * by setData().
 */
#pragma once

#include "Features/Bills/Lists/BillRows.h"
#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UIControl.h"
#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UITableViewCell.h"

// A heading, perhaps with a link to more.
class TitleTableCell : public UITableViewCell {
public:
    // The callback may be given for a heading without readMore too; its button is hidden then.
    void setData(const TitleData& data, double marginTop, std::function<void()> callback = nullptr);

    void awakeFromNib() override;

private:
    void onClickReadMore();

    std::function<void()> onPressReadMore;

    Outlet<NSLayoutConstraint> topCons{this, "topCons"};
    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<UIControl> buttonReadMore{this, "buttonReadMore"};
    Outlet<UILabel> labelReadMore{this, "labelReadMore"};
};
