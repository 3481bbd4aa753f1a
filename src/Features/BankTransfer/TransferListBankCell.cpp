#include "Features/BankTransfer/TransferListBankCell.h"

#include "Features/Bases/Banks/TransferSupportBankCell.h"

static const Registered<TransferListBankCell> registered;

// The 120 are for the title and for a last line that isn't full.
double TransferListBankCell::heightFor(qsizetype banks) {
    return 120 + TransferSupportBankCell::height * double(banks) / 4;
}
