#include "Features/Support/Prototype/HelpCentre/SupportWithIconAndPhoneCell.h"

static const Registered<SupportWithIconAndPhoneCell> registered;

void SupportWithIconAndPhoneCell::setData(const QString& title, const QString& icon, const QString& withPhone) {
    labelTitle->setText(title);
    imageIcon->setImage(UIImage::named(icon));
    labelPhone->setText(withPhone);
}
