#pragma once

#include "Platform/UIKit/ListView.h"
#include "Platform/UIKit/UICollectionViewCell.h"
#include "Platform/UIKit/UICollectionViewFlowLayout.h"

class UICollectionView;

// Fills a grid or a strip and hears of it, as UITableViewDelegate does for a table.
class UICollectionViewDelegate {
public:
    virtual ~UICollectionViewDelegate() = default;

    virtual qsizetype numberOfItems(UICollectionView&) = 0;
    virtual std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView&, qsizetype item) = 0;
    // Asked during layout, and again when the view has another size. None: as the cell's own layout makes it.
    virtual std::optional<QSizeF> sizeForItemAt(UICollectionView&, qsizetype item);
    virtual void didSelectItemAt(UICollectionView&, qsizetype /* item */) {}
};

// Items in a grid that scrolls down, or in a strip that scrolls sideways.
class UICollectionView : public ListView {
public:
    void setDelegate(const std::shared_ptr<UICollectionViewDelegate>& delegate); // weak

    UICollectionViewFlowLayout layout; // a change counts from the next `reloadData` on

    std::shared_ptr<UICollectionViewCell> cellForItem(qsizetype item) const; // none when it is out of view
    std::vector<qsizetype> visibleItems(); // in order, right at every step of a movement
    void scrollToItem(qsizetype item, ScrollPosition position, bool animated) { scrollTo({item}, position, animated); }

    bool setAttribute(const QString& name, const QString& value) override;

protected:
    void arrange(bool isReload) override;
    std::shared_ptr<UIView> makeView(IndexPath at) override;
    void didSelect(IndexPath at) override;

private:
    QSizeF sizeOfCell(qsizetype item);

    std::weak_ptr<UICollectionViewDelegate> delegate;
};
