/*
 * Drives the gallery through simulated time and touches, with a delegate that hands out numbered
 * banners. Each check goes through state(), which joins the texts on screen with the page
 * control's page, so "1 1" means that the banner labelled 1 shows and its dot is lit. Times are
 * chosen just before or after an expected step, so changing one advance() shifts the meaning of
 * the checks after it.
 */
#include "Features/Home/Wallet/HorizontalCycleGalleryView.h"

#include "Support/ScreenTest.h"

namespace {

struct Banner : UICollectionViewCell {
    Banner() { addSubview(label); }
    const std::shared_ptr<UILabel> label = std::make_shared<UILabel>();
};

struct Banners : HorizontalCycleGalleryViewDelegate {
    qsizetype numberOfItemInCycleGalleryView(HorizontalCycleGalleryView&) override { return count; }
    std::shared_ptr<UICollectionViewCell> cellForItemAtIndex(HorizontalCycleGalleryView& gallery,
                                                             qsizetype index) override {
        // The cell may have served another index before, so text and frame are both set again
        // here.
        const auto cell = gallery.dequeueReusableCell<Banner>();
        cell->label->setText(QString::number(index));
        cell->label->setFrame({0, 0, 20, 20});
        return cell;
    }
    void didSelectItemCell(HorizontalCycleGalleryView&, UICollectionViewCell& cell, qsizetype index) override {
        // Recording text and index together, as "1=1", shows whether the tapped cell and the
        // reported index belong to each other.
        tapped += dynamic_cast<Banner&>(cell).label->text() + "=" + QString::number(index);
    }
    qsizetype count = 3;
    QStringList tapped;
};

class HorizontalCycleGalleryViewTest : public ScreenTest {
protected:
    HorizontalCycleGalleryViewTest() {
        gallery->initView(100);
        // The delegate has to be in place before reloadData, which asks it for the count and the
        // cells.
        gallery->delegate = banners;
        show(gallery);
        gallery->reloadData();
    }

    // The banner that shows and its dot.
    QString state() {
        window->layoutIfNeeded();
        return texts().join('+') + " " +
               QString::number(dynamic_cast<UIPageControl&>(*outlet("pagingControl")).currentPage());
    }
    // Five moves 0.02 seconds apart make a drag of 0.1 seconds. A positive distance drags to the
    // right and brings the previous banner, a negative one the next.
    void swipe(double distance) {
        window->touchBegan({180, 50});
        for (int step = 1; step <= 5; ++step) {
            advance(0.02);
            window->touchMoved({180 + distance * step / 5, 50});
        }
        window->touchEnded({180 + distance, 50});
    }

    const std::shared_ptr<Banners> banners = std::make_shared<Banners>();
    const std::shared_ptr<HorizontalCycleGalleryView> gallery = loadView<HorizontalCycleGalleryView>();
};

}

TEST_F(HorizontalCycleGalleryViewTest, GoesRoundByItselfAndFromWhereTheUserLeavesIt) {
    EXPECT_EQ(state(), "0 0");
    advance(0.9); // the movements between the steps take less
    for (const auto* next : {"1 1", "2 2", "0 0", "1 1"}) {
        advance(3);
        EXPECT_EQ(state(), next);
    }
    // From banner 1 this goes back to 0. The swipe restarts the waiting time, so 2.9 seconds later
    // the gallery is still there.
    swipe(300);
    advance(2.9);
    EXPECT_EQ(state(), "0 0");
    // Going back from 0 wraps round to the last banner, 2.
    swipe(300);
    advance(2.9);
    EXPECT_EQ(state(), "2 2");
    advance(1);
    EXPECT_EQ(state(), "0 0");

    // Ten seconds would be enough for several steps, but out of the window the gallery stands
    // still.
    gallery->removeFromSuperview();
    advance(10);
    show(gallery);
    EXPECT_EQ(state(), "0 0");
}

TEST_F(HorizontalCycleGalleryViewTest, TellsWhichBannerIsTapped) {
    advance(3.9);
    tap("1");
    EXPECT_EQ(banners->tapped, QStringList("1=1"));
}

TEST_F(HorizontalCycleGalleryViewTest, KeepsItsBannersWhenThereAreNoNewOnes) {
    advance(3.9);
    banners->count = 0;
    gallery->reloadData();
    EXPECT_EQ(state(), "1 1");
    banners->count = 1;
    gallery->reloadData();
    // With a single banner neither a swipe nor ten seconds leads anywhere.
    swipe(-300);
    advance(10);
    EXPECT_EQ(state(), "0 0");
}
