#pragma once

#include "Platform/UIKit/UIActivityIndicatorView.h"
#include "Platform/UIKit/UITableViewCell.h"

// The last row of a list whose next page is on its way.
class LoadingTableViewCell : public UITableViewCell {
public:
    void showLoadding(bool show) { show ? activityIndicator->startAnimating() : activityIndicator->stopAnimating(); }

private:
    Outlet<UIActivityIndicatorView> activityIndicator{this, "activityIndicator"};
};
