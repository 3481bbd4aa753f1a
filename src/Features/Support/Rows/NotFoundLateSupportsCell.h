#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"

// In place of a list without tickets.
class NotFoundLateSupportsCell : public BaseTableViewCell {
public:
    static constexpr double height = 200;
};
