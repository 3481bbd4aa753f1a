/*
 * Drives a scroll view with touches, wheel turns and passing time, and reads where its
 * contentOffset ends up. The fixture puts a view of 100 by 200 into a window; a test calls fill()
 * first, because the layout it runs sets the content size that bounds the offset. The offset moves
 * against the finger: a drag of -80 adds 80. Time passes through advance(), which lets flings,
 * bounces and animations run to their end.
 */
#include "Platform/UIKit/UIScrollView.h"

#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Platform/UIKit/UIRefreshControl.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

namespace {

struct UIScrollViewTest : testing::Test {
    UIScrollViewTest() {
        scroll->setFrame({0, 0, 100, 200});
        window->addSubview(scroll);
        // Counts the reported moves, which tells a view at rest from one in motion and a gradual
        // move from a jump.
        scroll->scrollViewDidScroll = [this] { ++steps; };
    }
    void fill(double width, double height) {
        content->setWidth(width);
        content->setHeight(height);
        scroll->addSubview(content);
        window->layoutIfNeeded();
    }
    // Moves the finger in `seconds`; at rest before it leaves unless it flings.
    void drag(const QPointF& distance, bool flings = false) {
        // The start lies inside the scroll view, but a long drag may end below it and is still
        // followed.
        const QPointF start(50, 100);
        window->touchBegan(start);
        advance(0.05);
        window->touchMoved(start + distance / 2);
        advance(0.05);
        window->touchMoved(start + distance);
        // The pause lets the finger's speed fade, so the offset ends exactly where the drag took
        // it.
        if (!flings) advance(0.2);
        window->touchEnded(start + distance);
    }

    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>(QSizeF(100, 400));
    std::shared_ptr<UIScrollView> scroll = std::make_shared<UIScrollView>();
    std::shared_ptr<UIView> content = std::make_shared<UIView>();
    int steps = 0;
};

}

TEST_F(UIScrollViewTest, ScrollsAsFarAsItsContentReaches) {
    fill(100, 500);
    EXPECT_EQ(scroll->contentSize(), QSizeF(100, 500));
    drag({0, -80});
    EXPECT_EQ(scroll->contentOffset(), QPointF(0, 80));
    // The content is no wider than the view, so a sideways drag has nowhere to go.
    drag({-80, 0});
    EXPECT_EQ(scroll->contentOffset(), QPointF(0, 80));
    // Content of 500 in a view of 200 leaves 300 to scroll, and the rest of the wheel's 1000 is
    // dropped.
    window->wheel({50, 50}, {0, -1000});
    EXPECT_EQ(scroll->contentOffset(), QPointF(0, 300));
    // The content now reaches just 50 beyond the view, and the layout pulls the offset back from
    // 300.
    content->setHeight(250);
    window->layoutIfNeeded();
    EXPECT_EQ(scroll->contentOffset(), QPointF(0, 50));
    scroll->isScrollEnabled = false;
    drag({0, 80});
    EXPECT_EQ(scroll->contentOffset(), QPointF(0, 50));
}

TEST_F(UIScrollViewTest, TakesTheRoomThatIsLeft) {
    const auto screen = std::make_shared<UIView>(QRectF(0, 0, 100, 300)), header = std::make_shared<UIView>();
    header->setHeight(50);
    screen->addSubview(header);
    screen->addSubview(scroll);
    window->addSubview(screen);
    // Growing overrides the frame from the fixture: the header takes 50 of 300 and leaves 250. The
    // bottom padding counts as content, 1000 + 20.
    scroll->setStyle("grow", 1);
    scroll->setStyle("paddingBottom", 20);
    fill(100, 1000);
    EXPECT_EQ(scroll->frame(), QRectF(0, 50, 100, 250));
    EXPECT_EQ(scroll->contentSize().height(), 1020);
}

TEST_F(UIScrollViewTest, AFlungListSlowsDownAndStops) {
    fill(100, 5000);
    drag({0, -60}, true);
    const double released = scroll->contentOffset().y();
    advance(0.1);
    // The finger made 60 in 0.1 seconds. Unbraked, the same time would add another 60, so 40
    // leaves room for slowing down.
    EXPECT_GT(scroll->contentOffset().y(), released + 40);
    advance(10);
    const double end = scroll->contentOffset().y();
    EXPECT_GT(end, 200);
    steps = 0;
    advance(10);
    EXPECT_EQ(steps, 0);

    drag({0, -60}, true);
    advance(0.1);
    bool taps = false;
    const auto closesKeyboard = std::make_shared<UITapGestureRecognizer>([&] { taps = true; });
    // This recognizer sits on the window and lets touches through, so it would notice a tap
    // anywhere unless the touch that stops the list is withheld from it.
    closesKeyboard->cancelsTouchesInView = false;
    window->addGestureRecognizer(closesKeyboard);
    window->touchBegan({50, 50}); // a finger stops it, and does nothing else
    window->touchEnded({50, 50});
    EXPECT_FALSE(taps);
    const double stopped = scroll->contentOffset().y();
    // The fling must not resume after the finger has left.
    advance(10);
    EXPECT_EQ(scroll->contentOffset().y(), stopped);
}

TEST_F(UIScrollViewTest, BouncesAtItsEnds) {
    fill(100, 500);
    window->touchBegan({50, 100});
    window->touchMoved({50, 180});
    EXPECT_LT(scroll->contentOffset().y(), -10);
    // A layout during the pull must not bring the offset back into bounds; that is left to the
    // bounce after the release.
    window->layoutIfNeeded();
    EXPECT_LT(scroll->contentOffset().y(), -10);
    window->touchEnded({50, 180});
    advance(5);
    EXPECT_EQ(scroll->contentOffset().y(), 0);
    scroll->bounces = false;
    window->touchBegan({50, 100});
    window->touchMoved({50, 180});
    EXPECT_EQ(scroll->contentOffset().y(), 0);
}

TEST_F(UIScrollViewTest, PagesOneAtATime) {
    scroll->isPagingEnabled = true;
    fill(500, 200);
    // A page is as wide as the view. A drag of 60 passes the middle of the first page and snaps on
    // to 100, while the 40 after it snaps back from 140. Flung, the same 40 is enough for the next
    // page.
    drag({-60, 0});
    advance(5);
    EXPECT_EQ(scroll->contentOffset().x(), 100);
    drag({-40, 0});
    advance(5);
    EXPECT_EQ(scroll->contentOffset().x(), 100);
    drag({-40, 0}, true);
    advance(5);
    EXPECT_EQ(scroll->contentOffset().x(), 200);
    steps = 0;
    scroll->setContentOffset({400, 0}, true);
    // An animated move has not begun when the call returns.
    EXPECT_EQ(scroll->contentOffset().x(), 200);
    advance(1);
    EXPECT_EQ(scroll->contentOffset().x(), 400);
    EXPECT_GT(steps, 10);
}

TEST_F(UIScrollViewTest, RefreshesWhenTheUserPullsFarEnough) {
    fill(100, 100);
    const auto control = std::make_shared<UIRefreshControl>();
    QList<UIRefreshControl*> refreshes;
    // Ending inside the handler checks that a refresh may finish while it is still being
    // announced.
    bool endsAtOnce = true;
    control->addAction(UIControl::ValueChanged, [&] {
        refreshes.append(control.get());
        if (endsAtOnce) control->endRefreshing();
    });
    scroll->addSubview(control);
    drag({0, 50});
    EXPECT_TRUE(refreshes.isEmpty());
    // The offset is as far out as a long pull, but it was set by code and so must not refresh.
    scroll->setContentOffset({0, -100});
    advance(5);
    EXPECT_TRUE(refreshes.isEmpty());
    drag({0, 180});
    EXPECT_EQ(refreshes.size(), 1);
    advance(5);
    EXPECT_EQ(scroll->contentOffset().y(), 0);

    endsAtOnce = false;
    drag({0, 180});
    advance(5);
    // During a refresh the list rests one control height below its top, and it closes up once the
    // refresh ends.
    EXPECT_EQ(scroll->contentOffset().y(), -UIRefreshControl::height);
    control->endRefreshing();
    advance(5);
    EXPECT_EQ(scroll->contentOffset().y(), 0);
}

TEST_F(UIScrollViewTest, TheInnerListScrollsFirstIfItCan) {
    fill(100, 500);
    const auto strip = std::make_shared<UIScrollView>();
    strip->setFrame({0, 0, 100, 300});
    const auto wide = std::make_shared<UIView>(QRectF(0, 0, 300, 50));
    strip->addSubview(wide);
    content->addSubview(strip);
    window->layoutIfNeeded();
    // The inner strip can move sideways only. It takes the drag that is mostly sideways, and the 5
    // across is dropped; the upright drag finds no room in it and goes to the outer view.
    drag({-40, 5});
    drag({5, -40});
    advance(5);
    EXPECT_EQ(strip->contentOffset(), QPointF(40, 0));
    EXPECT_EQ(scroll->contentOffset(), QPointF(0, 40));
}
