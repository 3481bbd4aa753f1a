#include "Features/WalletTransfer/Contacts/ContactCell.h"

#include "Supports/Theme/TenantImages.h"

static const Registered<ContactCell> registered;

void ContactCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    imvMember->setImage(getIconWalletByPartner().image());
}

void ContactCell::setupData(const ResponseGetContact& contact) {
    recipientView->show(contact);
    imvMember->setHidden(!contact.walletId);
}
