#include "Features/WalletTransfer/Confirmation/PaymentMethodsCell.h"

#include "Features/Bases/Sources/SourcesTest.h"
#include "Support/LooksTest.h"

namespace {

struct Transfer : UIViewController, PaymentMethodsCellDelegate {
    void onPressTopup(const TopupViewData& data) override { missing = data.amount; }
    qint64 missing = 0;
};

class PaymentMethodsCellTest : public SourcesTest {
protected:
    std::shared_ptr<PaymentMethodsCell> place() {
        const auto row = loadView<PaymentMethodsCell>();
        transfer->view()->setBackgroundColor(UIColor::white);
        transfer->view()->addSubview(row);
        row->setTranslatesAutoresizingMaskIntoConstraints(false);
        row->setHeight(PaymentMethodsCell::height);
        row->delegate = transfer;
        return row;
    }

    const std::shared_ptr<Transfer> transfer = open(std::make_shared<Transfer>());
};

TEST_F(PaymentMethodsCellTest, TellsOfEachChoice) {
    QStringList chosen;
    const auto methods = place();
    methods->methodCallBack = [&](const auto& bank) { chosen += bank ? bank->id : "none"; };
    methods->setupData(sources, 50'000, std::nullopt);
    EXPECT_TRUE(shows("Đang cập nhật"));
    EXPECT_FALSE(shows("Nạp ngay"));
    methods->setupData(sources, 50'000, 20'000);
    tap("****1234");
    tap("Ví Zuvela Pay");
    tap("Nạp ngay");
    EXPECT_EQ(chosen, QStringList({"C1", "none"}));
    EXPECT_EQ(transfer->missing, 30'000);
}

using PaymentMethodsCellLooks = LooksTest<PaymentMethodsCellTest>;
IN_BOTH_LANGUAGES(PaymentMethodsCellLooks);

TEST_P(PaymentMethodsCellLooks, WithAShortBalance) {
    signIn();
    place()->setupData(sources.first(2), 50'000, 20'000);
    settle();
    look("sources-methods");
}

}
