/*
 * Checks two navigation bars: what they show, and what they report to a delegate that notes
 * presses as words. The fixture shows a box as the parent, and the tests put a bar into it, with a
 * theme or, for the history's bar, by hand. Taps go from the bar to the delegate, so the order of
 * its words is the order of the presses.
 */
#include "Features/Bases/Navigation/NavigationBarView.h"

#include "Features/Bases/Navigation/TransactionHistoryNavigationBarView.h"
#include "Support/ScreenTest.h"
#include "ZuvelaPay.h"

namespace {

struct Screen : UIViewController, NavigationBarDelegate {
    void onBackPress() override { presses += "back"; }
    void onRightButtonPress() override { presses += "right"; }
    QStringList presses;
};

class NavigationBarViewTest : public ScreenTest {
protected:
    // The kit outlives the fixture, and one test switches it to English.
    ~NavigationBarViewTest() override { ZPay::shared()->language = Language::vi; }

    const std::shared_ptr<UIView> box = show(std::make_shared<UIView>(), {375, 56});
    const std::shared_ptr<Screen> screen = std::make_shared<Screen>();
    const std::shared_ptr<NavigationBarView> bar = loadView<NavigationBarView>();
};

}

TEST_F(NavigationBarViewTest, ShowsItsThemeAndReportsTaps) {
    ZPay::shared()->language = Language::en;
    // Colours come as hex without the hash, and an empty one leaves the background clear.
    bar->addToParentView(*box, {.bgColor = "", .color = "EE3124", .title = "Đóng", .textRight = "Đóng"}, screen);
    EXPECT_EQ(texts(), QStringList({"Đóng", "Close"})) << "only the text on the right is translated";
    EXPECT_TRUE(bar->backgroundColor().isClear());
    EXPECT_EQ(outlet("leftImage")->tintColor(), *UIColor::named("#EE3124"));
    tap(outlet("leftImage"));
    tap("Close");
    EXPECT_EQ(screen->presses, QStringList({"back", "right"}));

    bar->showBackButton(false);
    tap(outlet("leftImage"));
    EXPECT_EQ(screen->presses.size(), 2);
}

TEST_F(NavigationBarViewTest, ShowsItsThemeAnewInEveryParent) {
    bar->addToParentView(*box, {.colorIcon = "0000FF", .title = "Ví", .iconRight = "ic_setting_template_24_24"},
                         screen);
    const auto* icon = dynamic_cast<UIImageView*>(outlet("rightImage"));
    EXPECT_FALSE(icon->isHidden());
    EXPECT_EQ(icon->tintColor(), *UIColor::named("#0000FF"));
    // The move to the window undoes both changes made by hand, because the bar takes its theme
    // anew with a new parent: Ví is back and the icon shows again.
    bar->setTitle("Khác");
    bar->showLocalRightImage(false);
    window->addSubview(bar);
    EXPECT_EQ(texts(), QStringList("Ví"));
    EXPECT_FALSE(icon->isHidden());
}

TEST_F(NavigationBarViewTest, TheBarOfTheHistoryReportsTheWayBack) {
    const auto history = loadView<TransactionHistoryNavigationBarView>();
    // This bar isn't added through addToParentView, so its delegate, place and size are set by
    // hand.
    history->delegate = screen;
    box->addSubview(history);
    history->fillSuperview();
    history->setTitle("Lịch sử giao dịch");
    EXPECT_EQ(complaints(), QStringList());
    tap(outlet("buttonBack"));
    EXPECT_EQ(screen->presses, QStringList("back"));
}
