#include "Features/WalletTransfer/Hub/FunctionMenu.h"

#include "Support/ScreenTest.h"

namespace {

using FunctionMenuTest = KitScreenTest;

TEST_F(FunctionMenuTest, TheSecondIconWinsAndTwoQuickTapsAreOne) {
    const auto row = show(loadView<FunctionMenu>());
    const auto icon = UIImage::named("ic_wallet");
    row->initView("Title", std::nullopt, icon, icon);
    EXPECT_TRUE(outlet("leftView")->isHidden());
    EXPECT_FALSE(outlet("leftIcon2")->isHidden());

    int presses = 0;
    row->onPressMenu = [&] { ++presses; };
    tap(row.get());
    tap(row.get());
    EXPECT_EQ(presses, 1);
}

}
