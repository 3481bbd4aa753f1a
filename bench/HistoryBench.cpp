#include "Features/History/TransactionHistoryViewController.h"
#include "Features/Notifications/NotificationViewController.h"
#include "Platform/UIKit/UIWindow.h"
#include "ZuvelaPay.h"

#include <QDate>
#include <QTemporaryDir>
#include <benchmark/benchmark.h>

namespace {

constexpr int pageSize = 20;

// The screen's view alone in a window: a screen whose transition never ends asks the back end for nothing.
template <class Screen> struct Shown {
    Shown() {
        screen->view()->setFrame(window->bounds());
        window->addSubview(screen->view());
        screen->viewWillAppear();
        window->layoutIfNeeded();
    }

    const std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>(QSizeF(375, 812));
    const std::shared_ptr<Screen> screen = std::make_shared<Screen>();
};

struct History : Shown<TransactionHistoryViewController> {
    explicit History(qint64 rows) {
        for (const auto& view : screen->view()->subviews())
            if (auto* found = dynamic_cast<UITableView*>(view.get())) table = found;
        while (pages * pageSize < rows) append(nextPage());
    }

    ResponseTransactionHistory nextPage() const {
        ResponseTransactionHistory page{.totalPages = 100000};
        for (int row = 0; row < pageSize; ++row)
            page.detail.append({.date = QDate(2026, 12, 31).addDays(-pages).toString("'09h30' - dd/MM/yyyy"),
                                .status = "SUCCESS",
                                .title = QStringLiteral("Thanh toán hoá đơn %1").arg(pages * pageSize + row),
                                .amt = QStringLiteral("-%1.000 ₫").arg(row + 1)});
        return page;
    }
    void append(const ResponseTransactionHistory& page) {
        screen->viewModel->take(page, pages++);
        screen->reloadTable();
        window->layoutIfNeeded();
    }

    UITableView* table = nullptr;
    qint64 pages = 0;
};

// The aim is 4 ms.
void historyScrollsByOneScreen(benchmark::State& state) {
    History history(10000);
    double offset = 0;
    for (auto _ : state) {
        offset = offset > 400000 ? 0 : offset + history.table->frame().height();
        history.table->setContentOffset({0, offset});
        history.window->layoutIfNeeded();
        if (state.range(0)) benchmark::DoNotOptimize(history.window->image());
    }
}
BENCHMARK(historyScrollsByOneScreen)->ArgName("drawn")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

// The aim is the same time for every length.
void historyAppendsAPage(benchmark::State& state) {
    History history(state.range(0));
    const auto page = history.nextPage();
    for (auto _ : state) history.append(page);
}
BENCHMARK(historyAppendsAPage)->ArgName("rows")->Arg(100)->Arg(10000)->Iterations(100)->Unit(benchmark::kMillisecond);

// The aim is 100 ms, until it is drawn.
void inboxOpens(benchmark::State& state) {
    const QTemporaryDir folder;
    qputenv("XDG_DATA_HOME", folder.path().toLocal8Bit());
    ZPay::shared() = ZPay();
    const auto phone = ZPay::shared()->currentSessionPhone = "0901234567";
    auto& store = ZPay::shared()->persistentContainer();
    for (int id = 0; id < 10000; ++id)
        store.insert<NotificationItem>()->updateNotificationItem({{"id", QString::number(id)},
                                                                  {"phone", phone},
                                                                  {"category", QString("TRANSACTION")},
                                                                  {"action", QString("TRANS_DETAIL")},
                                                                  {"extra_data", QString(R"({"traceId": "900005"})")},
                                                                  {"time", QString("20261226093000")},
                                                                  {"title", QString("Nạp tiền thành công")},
                                                                  {"subTitle", QString("Ví của bạn")},
                                                                  {"body", QString("Bạn đã nạp 500.000đ vào ví.")}});
    if (!store.save()) return state.SkipWithError("the messages can't be stored");
    for (auto _ : state) benchmark::DoNotOptimize(Shown<NotificationViewController>().window->image());
}
BENCHMARK(inboxOpens)->Unit(benchmark::kMillisecond);

}
