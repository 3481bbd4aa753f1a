#include "Features/Bases/Linking/LinkedBankSectionCell.h"

static const Registered<LinkedBankSectionCell> registered;

void LinkedBankSectionCell::setData(const QString& title, bool separator) {
    labelTitle->setText(title);
    emptySpaceView->setHidden(!separator);
}
