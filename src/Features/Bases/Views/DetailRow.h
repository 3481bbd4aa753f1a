#pragma once

#include "Platform/UIKit/UILabel.h"

// A line of details: a title on the left, its value on the right.
//
//     <DetailRow title.text="Phí giao dịch" value.id="feeLabel"/>
class DetailRow : public UIView {
    Outlet<UILabel> title{this, "title"};
    Outlet<UILabel> value{this, "value"};
};
