#pragma once

#include "Features/Bases/Sources/PointsPrice.h"
#include "Features/Bases/Sources/Rows/SourceCell.h"
#include "Platform/UIKit/UIActivityIndicatorView.h"

// The airline's points as a source of funds. They pay the whole amount or nothing.
class SubBalanceTableCell : public SourceCell {
public:
    std::function<void()> updateOrvaneAfterAsync; // set before the fill: an answer has come, and the row needs another

    void updateView(PointsPrice& price, qint64 total);
    void showLoading(bool show);

    void awakeFromNib() override;

private:
    void showQuote(const PointsPrice::Quote& quote, qint64 total);
    void showNotice(const std::optional<AppError>& error); // in place of the balance

    Outlet<UILabel> pointCellLabel{this, "pointCellLabel"};
    Outlet<UILabel> exchangeText{this, "exchangeText"};
    Outlet<UIView> errorStackView{this, "errorStackView"};
    Outlet<UIView> iconErrorView{this, "iconErrorView"};
    Outlet<UIImageView> iconError{this, "iconError"};
    Outlet<UIActivityIndicatorView> loadingView{this, "loadingView"};
};
