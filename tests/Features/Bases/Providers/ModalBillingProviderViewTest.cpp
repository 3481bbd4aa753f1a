/*
 * Checks the sheet for choosing a bill provider: how high it is for its rows, and that a choice is
 * told after the sheet has closed.
 */
#include "Features/Bases/Providers/ModalBillingProviderView.h"

#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Support/FlowTest.h"

namespace {

using ModalBillingProviderViewTest = FlowTest;

TEST_F(ModalBillingProviderViewTest, IsAsHighAsItsRowsUpToThreeQuartersOfTheScreen) {
    const auto picker = loadView<ModalBillingProviderView>();
    // Each row adds 80 to the first 80, so 3 rows give 320 and 7 give 640. Eight would give 720
    // and get 609 instead, and the notice below adds 70 to that.
    for (const auto& [rows, height] : {std::pair{0, 80}, {3, 320}, {7, 640}, {8, 609}}) {
        picker->setData(QList<ResponseBillProvider>(rows), [](const auto&) {});
        EXPECT_EQ(picker->modalData("").contentHeight, height) << rows;
    }
    picker->setNotice("Lưu ý");
    EXPECT_EQ(picker->modalData("").contentHeight, 679);
}

TEST_F(ModalBillingProviderViewTest, TellsOneChoiceAfterClosingAndNeverOneUnderMaintenance) {
    signIn();
    open(std::make_shared<UIViewController>());
    QStringList chosen;
    const auto picker = loadView<ModalBillingProviderView>();
    picker->setData(QList<ResponseBillProvider>{{.name = "Bắc"}, {.name = "Nam", .active = true}},
                    [&](const ResponseBillProvider& provider) { chosen.append(*provider.name); });
    WireframeService::openModal(ModalServiceType::commonPopup{picker->modalData("Chọn"), {}});
    settle();
    // This provider isn't active, so the tap chooses nothing.
    tapAndSettle("Bắc");
    EXPECT_TRUE(shows("Bảo trì"));
    // Doesn't wait for the sheet to close, so nothing is told before settle.
    tap("Nam");
    EXPECT_EQ(chosen, QStringList());
    settle();
    EXPECT_EQ(chosen, QStringList{"Nam"});
    EXPECT_FALSE(shows("Nam"));
}

}
