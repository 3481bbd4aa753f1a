#pragma once

#include "Cores/Networking/API/Requests/Orvane.h"
#include "Features/Bases/Sources/Rows/SourceCell.h"
#include "Platform/UIKit/UIActivityIndicatorView.h"

#include <any>

struct AppError;

// The airline's points as a source of funds. They pay the whole amount or nothing.
class SubBalanceTableCell : public SourceCell {
public:
    // The owner stores what it gets, a quote or nothing, and fills the row anew.
    std::function<void(const std::optional<Orvane::ResponseOrvaneExchange>&)> updateOrvaneAfterAsync;

    // The quote for the amount, the AppError that came instead, or nothing yet: then the row waits for SofView's next
    // quote.
    void updateView(const std::any& data, qint64 total);
    void showLoading(bool show);

    void awakeFromNib() override;

private:
    void showQuote(const Orvane::ResponseOrvaneExchange& quote, qint64 total);
    void showError(const AppError& error);
    void showNotice(bool show); // in place of the balance
    void quoteArrived(const std::any& data);

    bool isLoading = true; // the spinner turns only once

    Outlet<UILabel> pointCellLabel{this, "pointCellLabel"};
    Outlet<UILabel> exchangeText{this, "exchangeText"};
    Outlet<UIView> errorStackView{this, "errorStackView"};
    Outlet<UIView> iconErrorView{this, "iconErrorView"};
    Outlet<UIImageView> iconError{this, "iconError"};
    Outlet<UIActivityIndicatorView> loadingView{this, "loadingView"};
};
