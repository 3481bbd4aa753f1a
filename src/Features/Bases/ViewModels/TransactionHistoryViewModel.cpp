/*
 * Loads the transaction history page by page into `held` and lays it out under month headers in
 * `byMonth`. Requests leave through `ask`, and a current answer passes through `take`, which
 * appends, renews or replaces the rows. `query` numbers the queries so that late answers can be
 * recognised. `listedRows` ties the two lists together: it counts the held rows already laid out,
 * and going back to 0 makes the next layout start over.
 */
#include "Features/Bases/ViewModels/TransactionHistoryViewModel.h"

#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static constexpr qint64 pageSize = 20;
static constexpr int daysBack = 180;

void TransactionHistoryViewModel::setFilterType(TransactionServiceCodeEnum type) {
    // `ALL` means sending no code at all. The next `getTransactionHistory` notices a code that
    // differs from that of the held rows and starts again at the first page.
    serviceCode = type == TransactionServiceCodeEnum::ALL ? std::nullopt : std::optional<QString>(rawValue(type));
    transferType.reset();
}

qint64 TransactionHistoryViewModel::nextPage() const {
    // Both are 0 after `beginQuery`, which means that the first page is still to come. With
    // `maxPage` 2, the pages 0, 1 and 2 give 1, 2 and -1.
    if (currentPage == 0 && maxPage == 0) return 0;
    return currentPage < maxPage ? currentPage + 1 : -1;
}

QList<ResponseTransactionDetail> TransactionHistoryViewModel::transactionHistoryWallet() const {
    return held.value_or(QList<ResponseTransactionDetail>());
}

void TransactionHistoryViewModel::getTransactionHistory(bool reNew, qint64 size,
                                                        Callback<ResponseTransactionHistory> callback, Hook onStart,
                                                        Hook onComplete) {
    if (reNew) hold(std::nullopt);
    // Only a changed `serviceCode` is noticed here; after changing `transferType` or `searchText`,
    // pass `reNew`.
    if (reNew || serviceCode != oldServiceCode || nextPage() == 0) beginQuery();
    // Must follow `beginQuery`, which clears `isLoadMore`: otherwise a page of the old query would
    // block the new one.
    if (nextPage() == -1 || isLoadMore) return callback(std::nullopt, std::nullopt);
    isLoadMore = nextPage() > 0;
    if (onStart) onStart();
    ask(nextPage(), size > 0 ? size : pageSize, transferType, std::move(callback), std::move(onComplete));
}

void TransactionHistoryViewModel::refreshTransactionHistory(Callback<ResponseTransactionHistory> callback) {
    // Starts no new query yet, so the paging state and the rows stay valid until `take` has
    // compared the answer with them.
    ask(0, pageSize, transferType, std::move(callback), {});
}

void TransactionHistoryViewModel::searchTransactionHistory(const QString& searchText,
                                                           Callback<ResponseTransactionHistory> callback, Hook onStart,
                                                           Hook onComplete) {
    if (onStart) onStart();
    beginQuery();
    // Stays set after the search, so later pages and refreshes ask for the same text until it is
    // changed.
    this->searchText = searchText;
    ask(0, pageSize, std::nullopt, std::move(callback), std::move(onComplete));
}

// Raising `query` makes the answers still under way stale. They no longer clear `isLoadMore`, so
// it has to be cleared here or no further page could load.
void TransactionHistoryViewModel::beginQuery() {
    ++query;
    currentPage = maxPage = 0;
    isLoadMore = false;
}

void TransactionHistoryViewModel::hold(std::optional<QList<ResponseTransactionDetail>> rows) {
    held = std::move(rows);
    // The new rows have nothing in common with those laid out, so the layout can't be extended.
    listedRows = 0;
}

void TransactionHistoryViewModel::ask(qint64 page, qint64 size, const std::optional<QString>& type,
                                      Callback<ResponseTransactionHistory> callback, Hook onComplete) {
    const auto from = DateUtils::getNextDay(-daysBack);
    const RequestTransactionHistory request{.size = QString::number(size),
                                            .page = QString::number(page),
                                            .from = from ? getFormattedDate(*from, FORMAT_YYYYMMDD) : "20220101",
                                            .to = getFormattedDate(DateUtils::getToday(), FORMAT_YYYYMMDD),
                                            .serviceCode = serviceCode,
                                            .type = type,
                                            .search = searchText.isEmpty() ? std::nullopt : std::optional(searchText)};
    // `asked` keeps the number at the time of sending, to compare with `query` when the answer
    // comes.
    const auto onAnswer = [=, this, asked = query](const auto& answer, const auto& error) {
        // Decided before `take`, which may itself begin a new query: the callback of this answer
        // must still run then.
        const bool isCurrent = asked == query;
        if (isCurrent && page > 0) isLoadMore = false;
        if (isCurrent && answer) {
            // Taken from the request, because the member may have changed while the answer was on
            // its way.
            oldServiceCode = request.serviceCode;
            take(*answer, page);
        }
        if (onComplete) onComplete();
        if (isCurrent) callback(answer, error);
    };
    ApiService::TransactionHistory(request).request(dataFor<ResponseTransactionHistory>(retained(this, onAnswer)));
}

// Other transactions move the pages that follow: one that is on its way wouldn't fit on.
void TransactionHistoryViewModel::take(const ResponseTransactionHistory& answer, qint64 page) {
    // Only a refresh brings a first page when later ones are held.
    if (page == 0 && currentPage > 0) {
        if (renewFirst(answer.detail)) return;
        beginQuery();
    }
    currentPage = page;
    maxPage = answer.totalPages;
    // Appending leaves `listedRows` alone, so the layout can go on where it stopped.
    if (held && page > 0 && maxPage > 0) return held->append(answer.detail);
    hold(answer.detail);
}

// Compares trace ids in order: with 45 rows held and 20 fresh ones, the first 20 must match, and
// then they are overwritten while the other 25 stay. If fewer are held than came, the lengths
// differ and it fails.
bool TransactionHistoryViewModel::renewFirst(const QList<ResponseTransactionDetail>& rows) {
    const auto id = &ResponseTransactionDetail::traceID;
    if (rows.isEmpty() || !held || !std::ranges::equal(rows, held->mid(0, rows.size()), {}, id, id)) return false;
    std::ranges::copy(rows, held->begin());
    // The same transactions may carry new contents, so the layout is rebuilt.
    listedRows = 0;
    return true;
}

static QString headerOf(const QString& month) {
    return MultiLangueString::isVietnamese() ? String::thang() + ' ' + month : month;
}

bool TransactionHistoryViewModel::makeTransactionHistoryByMonthCache() {
    const bool isExtended = listedRows > 0;
    if (!isExtended) {
        byMonth = held ? std::optional(QList<Item>()) : std::nullopt;
        listedMonth.clear();
    }
    // Continues after the last row laid out: with 20 listed and 40 held, it adds rows 20 to 39.
    // `listedMonth` survives between calls, so a month that runs across two pages gets one header.
    // Rows without a month go under the current header.
    for (; held && listedRows < held->size(); ++listedRows) {
        const auto& row = held->at(listedRows);
        if (const auto month = row.month(); !month.isEmpty() && month != listedMonth) {
            byMonth->append(headerOf(month));
            listedMonth = month;
        }
        byMonth->append(row);
    }
    return isExtended;
}

void TransactionHistoryViewModel::clearMonthCache() {
    // Makes pending answers stale, so that they can't fill the emptied list again.
    beginQuery();
    hold(std::nullopt);
    byMonth.reset();
}
