#include "Features/Bases/Sources/Rows/SubBalanceTableCell.h"

#include "Cores/Networking/AppError.h"
#include "Features/Bases/Sources/SofView.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Texts/Currency.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/String+Fonts.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<SubBalanceTableCell> registered;

void SubBalanceTableCell::awakeFromNib() {
    SourceCell::awakeFromNib();
    theme = Theme::ofTenant();
    statusAbilityString = String::updatingTitle();
    loadingView->setColor(ZPColor::loadingColor.color());
    showLoading(false);
}

void SubBalanceTableCell::showLoading(bool show) {
    show ? loadingView->startAnimating() : loadingView->stopAnimating();
    iconError->setHidden(show);
}

void SubBalanceTableCell::updateView(const std::any& data, qint64 total) {
    if (const auto* quote = std::any_cast<Orvane::ResponseOrvaneExchange>(&data)) return showQuote(*quote, total);
    if (const auto* error = std::any_cast<AppError>(&data)) return showError(*error);
    showLoading(std::exchange(isLoading, false));
    setDisable(true);
    SofView::observeOrvane = weakly(
        this, [this](const std::any& data, qint64) { runOnUIThread(this, [this, data] { quoteArrived(data); }); });
}

// "12.500 điểm"
static QString points(const std::optional<qint64>& points) {
    const auto number = points ? delimiter(*points) : QString();
    return number + " " + GlobalServices::currency().unit(Currency::Unit::point);
}

void SubBalanceTableCell::showQuote(const Orvane::ResponseOrvaneExchange& quote, qint64 total) {
    const auto title = String::orvane_balance_title() + ": ";
    const auto balance = points(quote.availablePoint);
    NSAttributedString line(title + balance);
    line.addAttributes({.font = UIFont::named(String::fontBoldTheme(), 13)}, title.size(), balance.size());
    pointCellLabel->setAttributedText(line);
    exchangeText->setText(delimiter(total) + GlobalServices::currency().unit() + " = " + points(quote.maxPoint));
    showNotice(false);
    setDisable(!quote.maxPoint || quote.availablePoint.value_or(0) < *quote.maxPoint);
}

void SubBalanceTableCell::showError(const AppError& error) {
    statusAbilityString = error.errMessage.value_or(String::updatingTitle());
    iconErrorView->setHidden(true);
    showNotice(true);
    setDisable(true);
}

void SubBalanceTableCell::showNotice(bool show) {
    errorStackView->setHidden(!show);
    pointCellLabel->setHidden(show);
}

void SubBalanceTableCell::quoteArrived(const std::any& data) {
    showLoading(false);
    const auto* quote = std::any_cast<Orvane::ResponseOrvaneExchange>(&data);
    const auto* error = std::any_cast<AppError>(&data);
    if (error) showError(*error);
    if (!quote && !error) return showNotice(true);
    const auto tellOwner = updateOrvaneAfterAsync; // who fills this row again
    if (tellOwner) tellOwner(quote ? std::optional(*quote) : std::nullopt);
}
