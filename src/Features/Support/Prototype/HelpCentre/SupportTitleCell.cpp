#include "Features/Support/Prototype/HelpCentre/SupportTitleCell.h"

static const Registered<SupportTitleCell> registered;

void SupportTitleCell::setData(const QString& title, double top, double spacer) {
    labelTitle->setText(title);
    topOfTitle->setConstant(top);
    heighOfSpacer->setConstant(spacer);
}
