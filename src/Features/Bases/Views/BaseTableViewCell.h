/*
 * Gives table view cells what `BaseCell` offers, adding nothing to it.
 */
#pragma once

#include "Features/Bases/Views/BaseCell.h"
#include "Platform/UIKit/UITableViewCell.h"

class BaseTableViewCell : public BaseCell<UITableViewCell> {};
