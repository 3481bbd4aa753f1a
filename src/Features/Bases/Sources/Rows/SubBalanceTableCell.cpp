/*
 * Shows the points as a source in one of three states: awaited, quoted or refused. It keeps no
 * price of its own, but draws what the shared PointsPrice holds and leaves a callback there, so
 * that the answer leads to a new fill.
 */
#include "Features/Bases/Sources/Rows/SubBalanceTableCell.h"

#include "Supports/Extensions/String+Money.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Texts/Currency.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/String+Fonts.h"
#include "Supports/Theme/ZPColor.h"

static const Registered<SubBalanceTableCell> registered;

void SubBalanceTableCell::awakeFromNib() {
    SourceCell::awakeFromNib();
    // updateView doesn't go through startAfresh, so the theme and a first reason are set here.
    theme = Theme::ofTenant();
    statusAbilityString = String::updatingTitle();
    loadingView->setColor(ZPColor::loadingColor.color());
    showLoading(false);
}

void SubBalanceTableCell::showLoading(bool show) {
    show ? loadingView->startAnimating() : loadingView->stopAnimating();
    iconError->setHidden(show);
}

void SubBalanceTableCell::updateView(PointsPrice& price, qint64 total) {
    showLoading(price.isAwaited);
    errorStackView->setHidden(price.quote.has_value());
    pointCellLabel->setHidden(!price.quote);
    price.quote ? showQuote(*price.quote, total) : showNotice(price.error);
    // Renewed at each fill, so the price calls back the row that was filled last.
    price.onAnswer = updateOrvaneAfterAsync;
}

// "12.500 điểm"
static QString points(const std::optional<qint64>& points) {
    // Without a number only the unit is left.
    const auto number = points ? delimiter(*points) : QString();
    return number + " " + GlobalServices::currency().unit(Currency::Unit::point);
}

void SubBalanceTableCell::showQuote(const PointsPrice::Quote& quote, qint64 total) {
    const auto title = String::orvane_balance_title() + ": ";
    const auto balance = points(quote.availablePoint);
    NSAttributedString line(title + balance);
    // Only the balance is bold: the range starts where the title ends.
    line.addAttributes({.font = UIFont::named(String::fontBoldTheme(), 13)}, title.size(), balance.size());
    pointCellLabel->setAttributedText(line);
    exchangeText->setText(delimiter(total) + GlobalServices::currency().unit() + " = " + points(quote.maxPoint));
    // Takes the whole price in points or nothing: with 12.500 needed, 12.500 will do and 10.000
    // disables the row. An unknown balance counts as 0, and an unknown price disables the row as
    // well.
    setDisable(!quote.maxPoint || quote.availablePoint.value_or(0) < *quote.maxPoint);
}

void SubBalanceTableCell::showNotice(const std::optional<AppError>& error) {
    // While the answer is awaited there is no error, so the row says it is updating; an error
    // without a message says the same. Set before setDisable, which copies the text into the
    // label.
    statusAbilityString = (error ? error->errMessage : std::nullopt).value_or(String::updatingTitle());
    iconErrorView->setHidden(error.has_value());
    setDisable(true);
}
