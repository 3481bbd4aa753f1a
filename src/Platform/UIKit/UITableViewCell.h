#pragma once

#include "Platform/UIKit/ListCell.h"

// A row of a table. A chosen row is not highlighted.
class UITableViewCell : public ListCell {
public:
    UIEdgeInsets separatorInset{0, 16, 0, 0};
};
