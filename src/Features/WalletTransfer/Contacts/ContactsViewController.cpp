#include "Features/WalletTransfer/Contacts/ContactsViewController.h"

#include "Features/Bases/Recipients/LatestTransferCell.h"
#include "Features/WalletTransfer/Contacts/AddressBook.h"
#include "Features/WalletTransfer/Contacts/ContactCell.h"
#include "Features/WalletTransfer/Contacts/ContactListCell.h"
#include "Features/WalletTransfer/Contacts/InviteContactView.h"
#include "Features/WalletTransfer/Contacts/RequestContactCell.h"
#include "Features/WalletTransfer/LatestRecipient.h"
#include "Features/WalletTransfer/Texts.h"
#include "Platform/Devices/CNContactStore.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Configuration/UtilitiesDashBoard.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static const Registered<ContactsViewController> registered;

static constexpr qsizetype phoneLength = 10;

void ContactsViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerView);
    showBackButton(true);
    if (fromTopupMobile()) {
        setTitle(String::danh_ba());
        searchField->txtSearch->setPlaceholder(String::nhap_ten_hoac_so_dien_thoai());
    } else {
        setTitle(String::transfer_wallet_menu_title());
        latestTransfers = Preferences::instance().getLatestTransfers();
        latestTransfers.removeIf([](const auto& entry) { return entry.type != LastestTransferType::wallet; });
    }
    searchField->onSearchChange = weakly(this, [this] { searchDidChange(); });
    tblContent->setDelegate(shared(this));
    allowGetContact = CNContactStore::authorizationStatus() == CNContactStore::AuthorizationStatus::authorized;
    if (allowGetContact) getContacts();
}

bool ContactsViewController::fromTopupMobile() const {
    return inputValue<bool>(UtilitiesDashBoard::TOPUP_MOBILE) == true ||
           inputValue<bool>(UtilitiesDashBoard::TOPUP_DATA) == true;
}

// --- The address book

void ContactsViewController::onApprove() {
    CNContactStore::requestAccess(weakly(this, [this](bool granted, const std::optional<QString>& error) {
        if (error || hasClosed()) return;
        allowGetContact = granted;
        if (granted) getContacts();
    }));
}

void ContactsViewController::getContacts() {
    const auto entries = AddressBook::read();
    if (!entries) return;
    showLoading(true);
    viewModel.uploadContacts(*entries, weakly(this, [this, entries](bool, const auto&) {
        // The back end takes a moment to match the numbers.
        delay(this, 1s, [this, entries] { getUserContact(*entries); });
    }));
}

void ContactsViewController::getUserContact(const QList<RequestContactUpload>& phoneContacts) {
    if (hasClosed()) return showLoading(false);
    viewModel.getContact(weakly(this, [this, phoneContacts](const auto& known, const auto&) {
        showLoading(false);
        if (!known) return;
        contacts = AddressBook::merge(phoneContacts, *known);
        tblContent->reloadData();
    }));
}

// --- Searching

void ContactsViewController::searchDidChange() {
    const auto key = searchField->text();
    searchContacts = AddressBook::search(contacts, key);
    tblContent->reloadData();
    if (searchContacts.isEmpty() && key.size() == phoneLength && isNumber(key)) searchContact(key);
}

static ResponseGetContact contactOf(const ResponseSearchPhone& found) {
    if (getString(found.walletId).isEmpty()) return {.contactName = "", .phoneNumber = found.userId};
    return {getString(found.fullName), found.userId, found.fullName, found.walletId};
}

void ContactsViewController::searchContact(const QString& phoneNumber) {
    const bool isUser = Preferences::instance().getString(PreferencesKey::USER_PHONE) == phoneNumber;
    if (isUser && !fromTopupMobile()) return showOwnNumberAlert();
    showLoading(true);
    viewModel.searchContact(phoneNumber, weakly(this, [this, phoneNumber](const auto& found, const auto&) {
                                showLoading(false);
                                if (!found || searchField->text() != phoneNumber) return;
                                searchContacts = {contactOf(*found)};
                                tblContent->reloadData();
                            }));
}

// --- Rows

qsizetype ContactsViewController::numberOfRowsInSection(UITableView&, qsizetype section) {
    return section == Contacts ? shownContacts().size() : !isSearching();
}

double ContactsViewController::latestHeight() const {
    return latestTransfers.isEmpty() ? 0 : LatestTransferCell::height;
}

double ContactsViewController::heightForRowAt(UITableView& table, IndexPath at) {
    if (at.section == Latest) return latestHeight();
    if (at.section == Contacts) return ContactCell::height;
    if (allowGetContact) return ContactListCell::height;
    return std::max(table.frame().height() - latestHeight(), RequestContactCell::minHeight);
}

std::shared_ptr<UITableViewCell> ContactsViewController::cellForRowAt(UITableView& table, IndexPath at) {
    if (at.section == Latest) return latestCell(table);
    if (at.section == Heading)
        return allowGetContact ? table.dequeueReusableCell<ContactListCell>() : requestCell(table);
    const auto cell = table.dequeueReusableCell<ContactCell>();
    cell->setupData(shownContacts()[at.row]);
    return cell;
}

std::shared_ptr<UITableViewCell> ContactsViewController::latestCell(UITableView& table) {
    const auto cell = table.dequeueReusableCell<LatestTransferCell>();
    cell->setupData(latestTransfers);
    cell->contactSelected =
        weakly(this, [this](qsizetype index) { openLatestRecipient(latestTransfers[index].contact, shared(this)); });
    return cell;
}

std::shared_ptr<UITableViewCell> ContactsViewController::requestCell(UITableView& table) {
    const auto cell = table.dequeueReusableCell<RequestContactCell>();
    cell->requestCallback = weakly(this, [this] { onApprove(); });
    return cell;
}

// --- The choice

void ContactsViewController::didSelectRowAt(UITableView&, IndexPath at) {
    if (at.section == Contacts) choose(shownContacts()[at.row]);
}

void ContactsViewController::choose(const ResponseGetContact& contact) {
    if (fromTopupMobile())
        return closeAndTell({{rawValue(PreferencesKey::BACK_FROM), className()}, {"contact", contact}}, true);
    if (!contact.walletId) return showInviteModal();
    WireframeService::open(Route::TRANSFER_CONTACT_INFO, contact, shared(this));
}

void ContactsViewController::showInviteModal() {
    const auto invitation = loadView<InviteContactView>();
    invitation->onSubmit = weakly(this, [this] { shareInvitation(); });
    openModal({.textSubmitButton = String::sendInviteTitle(),
               .textColorHex = ZPColor::textColorButtonFill.colorString(),
               .contentHeight = InviteContactView::height,
               .childView = invitation,
               .gradient = GradientTheme::submitButton()});
}

void ContactsViewController::shareInvitation() {
    const auto& settings = Settings::shared();
    const URL link(Config::merchant() == MERCHANT::Pelto ? settings.peltoSite : settings.storePage);
    if (!link) return;
    ZPay::shared()->showShareAction(link,
                                    weakly(this, [this] { showToast({.message = String::gui_loi_moi_thanh_cong()}); }));
}
