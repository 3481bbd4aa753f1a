#pragma once

#include "Platform/UIKit/UIView.h"

// Items in lines that fill up one after the other: rows from top to bottom, or columns from left to right.
struct UICollectionViewFlowLayout {
    enum Direction { Vertical, Horizontal } scrollDirection = Vertical;
    double minimumLineSpacing = 10; // between rows, or between the columns of a horizontal layout
    double minimumInteritemSpacing = 10;
    UIEdgeInsets sectionInset;
    std::optional<QSizeF> itemSize; // none: as the cell's own layout makes it
    bool isFullWidth = false;       // one item in each row, as wide as the insets leave room

    // Moves each rectangle to its place in a view of that size. Returns the size of it all.
    QSizeF place(std::vector<QRectF>& items, const QSizeF& room) const;
};
