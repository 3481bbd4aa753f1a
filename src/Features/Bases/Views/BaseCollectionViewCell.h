/*
 * Gives collection view cells what `BaseCell` offers, adding nothing to it.
 */
#pragma once

#include "Features/Bases/Views/BaseCell.h"
#include "Platform/UIKit/UICollectionViewCell.h"

class BaseCollectionViewCell : public BaseCell<UICollectionViewCell> {};
