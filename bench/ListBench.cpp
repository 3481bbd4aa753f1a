#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UITableView.h"
#include "Platform/UIKit/UIWindow.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int rowCount = 10000;

struct PaymentCell : UITableViewCell {
    PaymentCell() {
        setStyle("padding", 12);
        setStyle("gap", 4);
        for (const auto& label : {title, detail}) {
            label->setTranslatesAutoresizingMaskIntoConstraints(false);
            addSubview(label);
        }
        ++made;
    }
    const std::shared_ptr<UILabel> title = std::make_shared<UILabel>(), detail = std::make_shared<UILabel>();
    static inline int made = 0;
};

struct Payments : NSObject, UITableViewDelegate {
    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return rowCount; }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override {
        const auto cell = table.dequeueReusableCell<PaymentCell>();
        cell->title->setText(QStringLiteral("Thanh toán tiền điện %1").arg(at.row));
        cell->detail->setText(QStringLiteral("%1.000đ").arg(at.row));
        return cell;
    }
};

// Rows that size themselves, by a whole screen of new ones, with and without drawing it.
void scrollByOneScreen(benchmark::State& state) {
    const auto window = std::make_shared<UIWindow>(QSizeF(375, 812));
    const auto table = std::make_shared<UITableView>();
    const auto payments = std::make_shared<Payments>();
    table->setFrame(window->bounds());
    table->setDelegate(payments);
    window->addSubview(table);
    window->layoutIfNeeded();
    PaymentCell::made = 0;
    double offset = 0;
    for (auto _ : state) {
        offset = offset > 400000 ? 0 : offset + 812;
        table->setContentOffset({0, offset});
        window->layoutIfNeeded();
        if (state.range(0)) benchmark::DoNotOptimize(window->image());
    }
    if (PaymentCell::made > 5) state.SkipWithError("makes cells for rows that are out of view");
}
BENCHMARK(scrollByOneScreen)->ArgName("drawn")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

}
