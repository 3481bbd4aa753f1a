#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"

// The only row of a search that has found no bank.
class AddLinkCardSearchNotFoundCell : public BaseTableViewCell {
public:
    static constexpr double height = 200;
};
