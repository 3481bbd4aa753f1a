/*
 * Checks which borders are drawn by painting the view into a picture and looking for pixels that
 * are not fully transparent.
 */
#include "Features/Bases/Views/CustomBorderView.h"

#include "Support/TestCase.h"

TEST(CustomBorderViewTest, LeavesTheTopOrTheBottomOpen) {
    using Side = CustomBorderView::BorderSide;
    const auto view = std::make_shared<CustomBorderView>();
    view->layoutAtSize({60, 40});
    const auto closedSides = [&] {
        const auto picture = view->image();
        // One pixel at the middle of each edge; a size of 60 by 40 ends at column 59 and row 39.
        const std::pair<const char*, QPoint> places[] = {
            {"top", {30, 0}}, {"right", {59, 20}}, {"bottom", {30, 39}}, {"left", {0, 20}}};
        QStringList sides;
        for (const auto& [side, point] : places)
            if (picture.pixelColor(point).alpha()) sides += side;
        return sides.join(' ');
    };
    EXPECT_EQ(closedSides(), "top right bottom left");
    view->removeBorderSide(Side::top);
    EXPECT_EQ(closedSides(), "right bottom left");
    // Only the last call counts: opening the bottom closes the top again, and the left side cannot
    // be opened.
    view->removeBorderSide(Side::bottom);
    EXPECT_EQ(closedSides(), "top right left");
    view->removeBorderSide(Side::left);
    EXPECT_EQ(closedSides(), "top right bottom left");
}
