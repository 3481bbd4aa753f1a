/*
 * Gives the icon its default colour until a list sets another.
 */
#include "Features/Bases/Sources/Rows/AddBankCell.h"

static const Registered<AddBankCell> registered;

void AddBankCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    setTheme({});
}
