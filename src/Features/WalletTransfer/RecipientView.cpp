/*
 * Switches between a name with its number and a larger role for the number alone, by whether the
 * contact has a name.
 */
#include "Features/WalletTransfer/RecipientView.h"

static const Registered<RecipientView> registered;

void RecipientView::show(const ResponseGetContact& contact) {
    // A missing name and an empty one count alike.
    const bool hasName = !contact.contactName.value_or("").isEmpty();
    lblName->setText(contact.contactName);
    lblName->setHidden(!hasName);
    lblPhone->setText(contact.phoneNumber);
    lblPhone->setHidden(!hasName);
    lblPhoneOnly->setText(contact.phoneNumber);
    lblPhoneOnly->setHidden(hasName);
}
