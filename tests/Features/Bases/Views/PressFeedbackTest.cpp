/*
 * Checks that a tap on a registered view reaches the cell's handler at once, that a second tap
 * within a short rest is ignored, and that the view gets its own alpha back.
 */
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Support/ScreenTest.h"

namespace {

struct Cell : BaseTableViewCell {
    void onTapViewHandler(UIView& view) override { tapped.push_back(&view); }
    std::vector<UIView*> tapped;
};

}

TEST_F(ScreenTest, APressedViewActsAtOnceAndThenRestsForAMoment) {
    const auto cell = show(std::make_shared<Cell>(), {375, 100});
    const auto icon = std::make_shared<UIView>(QRectF(0, 0, 50, 50));
    cell->addSubview(icon);
    icon->setAlpha(0.8f);
    cell->registerTapGesture(*icon);

    tap(icon.get());
    EXPECT_EQ(cell->tapped, std::vector<UIView*>{icon.get()});
    advance(0.2);
    tap(icon.get());
    EXPECT_EQ(cell->tapped.size(), 1u);
    // 0.2 and 0.1 seconds make 0.3, by when the rest is over.
    advance(0.1);
    EXPECT_EQ(icon->alpha(), 0.8f);
    tap(icon.get());
    EXPECT_EQ(cell->tapped.size(), 2u);

    // A full second rules out the rest as the reason why the next tap does nothing.
    advance(1);
    cell->registerTapGesture(*icon, false);
    tap(icon.get());
    EXPECT_EQ(cell->tapped.size(), 2u);
}
