/*
 * Gives collection views a cell type of their own, adding nothing to ListCell.
 */
#pragma once

#include "Platform/UIKit/ListCell.h"

class UICollectionViewCell : public ListCell {};
