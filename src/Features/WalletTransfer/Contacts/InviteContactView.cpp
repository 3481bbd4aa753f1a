/*
 * Once loaded, the view presents itself as a submit modal and puts the configured brand name into
 * its invitation text.
 */
#include "Features/WalletTransfer/Contacts/InviteContactView.h"

#include "Features/WalletTransfer/Texts.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<InviteContactView> registered;

void InviteContactView::awakeFromNib() {
    viewType = InfoModalViewType::submit;
    lblMessage->setText(String::phoneTitle() + " " + addTextParam(String::askInvitePhoneTitle(), Config::brandName()));
}
