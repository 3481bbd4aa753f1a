/*
 * Gives the cell a default theme once its layout is loaded.
 */
#include "Features/Bases/Sources/AddBankCell.h"

static const Registered<AddBankCell> registered;

void AddBankCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    setTheme({});
}
