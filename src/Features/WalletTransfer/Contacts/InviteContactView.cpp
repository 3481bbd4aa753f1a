#include "Features/WalletTransfer/Contacts/InviteContactView.h"

#include "Supports/Configuration/Config.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<InviteContactView> registered;

void InviteContactView::awakeFromNib() {
    using MultiLangueString::text;
    viewType = InfoModalViewType::submit;
    lblMessage->setText(text(StringVi::phoneTitle) + " " +
                        addTextParam(text(StringVi::askInvitePhoneTitle), Config::brandName()));
}
