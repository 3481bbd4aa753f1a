#include "Features/WalletTransfer/Contacts/ContactListCell.h"

static const Registered<ContactListCell> registered;
