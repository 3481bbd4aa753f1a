#pragma once

#include "Platform/Foundation/Timer.h"
#include "Platform/UIKit/NSLayoutConstraint.h"
#include "Platform/UIKit/UICollectionView.h"
#include "Supports/Controls/CustomPageControl.h"

class HorizontalCycleGalleryView;

class HorizontalCycleGalleryViewDelegate {
public:
    virtual ~HorizontalCycleGalleryViewDelegate() = default;

    virtual qsizetype numberOfItemInCycleGalleryView(HorizontalCycleGalleryView&) = 0;
    virtual std::shared_ptr<UICollectionViewCell> cellForItemAtIndex(HorizontalCycleGalleryView&, qsizetype index) = 0;
    virtual void didSelectItemCell(HorizontalCycleGalleryView&, UICollectionViewCell&, qsizetype /* index */) {}
};

// Banners in an endless round, which goes on by itself unless the user swipes.
class HorizontalCycleGalleryView : public UIView, public UICollectionViewDelegate {
public:
    std::weak_ptr<HorizontalCycleGalleryViewDelegate> delegate;
    double autoScrollInterval = 3; // seconds; 0 stands still

    ~HorizontalCycleGalleryView() override { removeTimer(); }

    void initView(double height);
    void reloadData(); // keeps what it shows when there is nothing new
    template <class Cell> std::shared_ptr<Cell> dequeueReusableCell() {
        return collectionView->dequeueReusableCell<Cell>();
    }

    void layoutSubviews() override;
    void willMoveToSuperview(UIView* newSuperview) override;
    qsizetype numberOfItems(UICollectionView&) override { return dataNum * groupCount; }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView&, qsizetype item) override;
    std::optional<QSizeF> sizeForItemAt(UICollectionView& view, qsizetype item) override;
    void didSelectItemAt(UICollectionView& view, qsizetype item) override;

private:
    static constexpr qsizetype groupCount = 1000; // how often the list is repeated

    void addTimer();
    void removeTimer();
    void autoScroll();
    void followUser();
    void show(qsizetype item, bool animated);

    qsizetype dataNum = 0;
    qsizetype currentItem = 0;
    double pageWidth = 0;
    bool isStopTiming = false; // since the user has taken hold of it, until it goes on
    std::shared_ptr<Timer> timer;

    Outlet<UICollectionView> collectionView{this, "collectionView"};
    Outlet<NSLayoutConstraint> collectionViewHeight{this, "collectionViewHeight"};
    Outlet<CustomPageControl> pagingControl{this, "pagingControl"};
};
