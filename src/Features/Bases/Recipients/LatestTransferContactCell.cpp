/*
 * Fills a recipient's tile with the best name at hand and a picture, which for a bank transfer is
 * the bank's logo.
 */
#include "Features/Bases/Recipients/LatestTransferContactCell.h"

#include "Supports/Extensions/UIImageView+LoadUrl.h"

static const Registered<LatestTransferContactCell> registered;

static QString nameOf(const LastestTransferModel& transfer) {
    const auto& contact = transfer.contact;
    if (transfer.type == LastestTransferType::bank) {
        // A bank transfer without its card data has no name, and doesn't fall back on the
        // contact's.
        if (!contact.ibft) return {};
        return contact.ibft->cardHolder.isEmpty() ? contact.ibft->cardNumber : contact.ibft->cardHolder;
    }
    // The first name that is present and not empty wins, with the phone number as the last resort.
    for (const auto& name : {contact.customerName, contact.contactName, contact.phoneNumber})
        if (name && !name->isEmpty()) return *name;
    return {};
}

void LatestTransferContactCell::setupData(const LastestTransferModel& transfer) {
    lblUserName->setText(nameOf(transfer));
    // Clears a reused tile's old logo before another one loads.
    imvUser->setImage(UIImage::named("ic_recipient"));
    if (transfer.type == LastestTransferType::bank && transfer.contact.ibft)
        loadUrl(*imvUser, transfer.contact.ibft->bankInfo.icon);
}
