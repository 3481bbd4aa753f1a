/*
 * Switches the row for an empty list between its looks. Picture and text change together, and a
 * type other than HISTORY gets those of the notifications.
 */
#include "Features/Bases/Lists/WalletEmptyHistoryCell.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<WalletEmptyHistoryCell> registered;

void WalletEmptyHistoryCell::setCell(EmptyCellType cellType) {
    const bool isHistory = cellType == EmptyCellType::HISTORY;
    emptyImage->setImage(UIImage::named(isHistory ? "v2_icon_empty_57_57" : "noify_cell_empty_img"));
    messageLabel->setText(isHistory ? String::transactionEmptyTitle() : String::notification_empty_message());
}
