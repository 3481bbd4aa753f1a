#pragma once

#include "Cores/Networking/API/Requests/RequestTransactionHistory.h"
#include "Cores/Networking/API/Responses/ResponseTransactionHistory.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

#include <variant>

enum class ShowMode { Search, Normal };

// The transactions of the last 180 days, page by page, and the same under the headers of their months.
//
//     viewModel->getTransactionHistory(true, 5, [this](auto&, auto&) { show(viewModel->transactionHistoryWallet()); });
//
// Every first page begins a new query. What still comes for an earlier one is dropped: only its `onComplete` runs.
class TransactionHistoryViewModel : public BaseViewModel {
public:
    using Item = std::variant<QString, ResponseTransactionDetail>; // a month's header, or a transaction

    ShowMode showMode = ShowMode::Normal;
    std::optional<QString> serviceCode;
    std::optional<QString> transferType;
    QString searchText;
    void setFilterType(TransactionServiceCodeEnum type); // not called

    // The next page, or with `reNew` the first. When there is none or one is on its way, it calls back at once with
    // nothing. A size of 0 is the usual one.
    void getTransactionHistory(bool reNew, qint64 size, Callback<ResponseTransactionHistory> callback,
                               Hook onStart = {}, Hook onComplete = {});
    // The first page anew. The rows stay until it comes, and if it has the same transactions, the later ones after it.
    void refreshTransactionHistory(Callback<ResponseTransactionHistory> callback);
    // The first page of a search; the others come as above.
    void searchTransactionHistory(const QString& searchText, Callback<ResponseTransactionHistory> callback,
                                  Hook onStart = {}, Hook onComplete = {});
    void take(const ResponseTransactionHistory& answer, qint64 page); // as each page that comes is taken
    qint64 nextPage() const;                                          // -1: there is none
    bool canLoadMore() const { return maxPage != 0 && !isLoadMore && nextPage() != -1; }

    // None until a page has come.
    const std::optional<QList<ResponseTransactionDetail>>& transactionHistory() const { return held; }
    QList<ResponseTransactionDetail> transactionHistoryWallet() const;
    qsizetype countHistoryTransactionWallet() const { return held ? std::min<qsizetype>(held->size(), 5) : 0; }

    // The list to display changes only on request, so that a table can rely on it.
    const std::optional<QList<Item>>& transactionHistoryByMonth() const { return byMonth; }
    bool makeTransactionHistoryByMonthCache(); // true: the items that it had have stayed
    void clearMonthCache();                    // and all that is held

private:
    void beginQuery();
    bool renewFirst(const QList<ResponseTransactionDetail>& rows);
    void hold(std::optional<QList<ResponseTransactionDetail>> rows);
    void ask(qint64 page, qint64 size, const std::optional<QString>& type,
             Callback<ResponseTransactionHistory> callback, Hook onComplete);

    std::optional<QList<ResponseTransactionDetail>> held;
    std::optional<QString> oldServiceCode; // of the held rows
    qint64 currentPage = 0;
    qint64 maxPage = 0;
    bool isLoadMore = false; // a page after the first is on its way
    int query = 0;

    std::optional<QList<Item>> byMonth;
    qsizetype listedRows = 0; // of the held ones
    QString listedMonth;
};
