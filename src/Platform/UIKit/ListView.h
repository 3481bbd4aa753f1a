#pragma once

#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/ListCell.h"
#include "Platform/UIKit/UIScrollView.h"

#include <map>

enum class ScrollPosition { Start, Center, End };

// What tables and collections share: only what is in view has a cell, and cells are used again.
class ListView : public UIScrollView {
public:
    ListView() { placeSubviewsMyself(); }

    // Asks for everything again at the next layout, or when the cell that is being filled is done. The list stays where
    // it has scrolled to.
    void reloadData();

    // A cell of exactly that class to fill: a used one, or a new one with its layout file. Nothing has to be
    // registered. One that is only measured goes back.
    template <class Cell> std::shared_ptr<Cell> dequeueReusableCell() {
        auto cell = std::static_pointer_cast<Cell>(takeUsed(typeid(Cell)));
        if (!cell) cell = loadView<Cell>();
        lent.push_back(cell);
        return cell;
    }

    // From now on it is as tall as its content, if its superview lets it, instead of scrolling.
    void fitContent();

    std::optional<IndexPath> indexPath(const ListCell& cell) const; // none when it is out of view

    QSizeF contentSize() override; // right also directly after `reloadData`
    QSizeF sizeThatFits(const QSizeF& available) override { return {available.width(), content.height()}; }
    void layoutSubviews() override;
    void dragBegan() override;
    bool setAttribute(const QString& name, const QString& value) override;

protected:
    struct Item {
        IndexPath path;
        QRectF frame;
        bool sizesItself = false; // measured when it comes into view; its height is a guess until then
        bool isMeasured = false;
    };

    // Sets `items` and `content`, after a reload or because the list has another size.
    virtual void arrange(bool isReload) = 0;
    virtual bool isStacked() const { return false; } // each item lies below the one before
    virtual std::shared_ptr<UIView> makeView(IndexPath at) = 0;
    virtual void didMeasure(size_t /* item */, double /* height */) {}
    virtual void willDisplay(UIView& /* view */, IndexPath) {}
    virtual void didSelect(IndexPath at) = 0;

    std::shared_ptr<UIView> fill(IndexPath at);
    void giveBack(const std::shared_ptr<UIView>& view) { used.push_back(view); }
    void giveBackLent();
    std::shared_ptr<UIView> shownView(IndexPath at) const;
    std::vector<IndexPath> visiblePaths(); // in order, also while the list moves
    void scrollTo(IndexPath at, ScrollPosition position, bool animated);
    void deselect(IndexPath at, bool animated);
    void refill(IndexPath at);
    bool isArranged() const { return !isStale && !isBusy && arrangedSize == frame().size(); }
    void removeLastItem();

    std::vector<Item> items;
    QSizeF content{0, 0};
    UIEdgeInsets margin; // kept around an item that the list scrolls to

private:
    friend class ListCell;
    struct Target {
        IndexPath path;
        ScrollPosition position;
    };

    std::shared_ptr<UIView> takeUsed(const std::type_info& type);
    void select(ListCell& cell);
    void arrangeIfNeeded();
    size_t firstInView() const;
    bool mayBeInView(size_t item) const; // it or a later one
    void sortOut();
    void showItems();
    void approachTarget();
    std::optional<QPointF> offsetFor(const Target& target);

    std::map<IndexPath, std::shared_ptr<UIView>> shown;
    std::vector<std::shared_ptr<UIView>> used; // out of view, waiting for their next use
    std::vector<std::shared_ptr<UIView>> lent; // taken by the delegate and not shown yet
    IndexPath filling;
    std::optional<IndexPath> selected;
    std::optional<Target> target;
    QSizeF arrangedSize;
    std::optional<double> fittedHeight;
    bool isStale = true;
    bool isBusy = false;
};
