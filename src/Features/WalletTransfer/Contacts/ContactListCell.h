#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"

// The heading of the contacts. They follow as rows of the same table, so that a long address book costs no more than
// what is in view.
class ContactListCell : public BaseTableViewCell {
public:
    static constexpr double height = 52;
};
