#pragma once

#include "Features/Bases/Inputs/SearchField.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/WalletTransfer/Contacts/ContactsViewModel.h"
#include "Platform/UIKit/UITableView.h"
#include "Supports/Stores/LastestTransferModel.h"

// Where the user picks the recipient of a transfer: among the latest ones, in the address book, or by a phone number.
//
// Opened with "TOPUP_MOBILE" or "TOPUP_DATA" true, it is the phone book of the mobile top-up: it closes at the pick,
// and its opener hears "BACK_FROM", the name of this class, with the ResponseGetContact under "contact".
class ContactsViewController : public BaseViewController, public UITableViewDelegate {
public:
    void viewDidLoad() override;
    void onApprove() override;

    qsizetype numberOfSections(UITableView&) override { return Contacts + 1; }
    qsizetype numberOfRowsInSection(UITableView&, qsizetype section) override;
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    double heightForRowAt(UITableView& table, IndexPath at) override;
    void didSelectRowAt(UITableView&, IndexPath at) override;

private:
    enum Section { Latest, Heading, Contacts }; // without access, the heading asks for it

    bool fromTopupMobile() const;
    bool isSearching() const { return searchField->isSearching(); }
    const QList<ResponseGetContact>& shownContacts() const { return isSearching() ? searchContacts : contacts; }

    void getContacts();
    void getUserContact(const QList<RequestContactUpload>& phoneContacts);
    void searchDidChange();
    void searchContact(const QString& phoneNumber);

    double latestHeight() const;
    std::shared_ptr<UITableViewCell> latestCell(UITableView& table);
    std::shared_ptr<UITableViewCell> requestCell(UITableView& table);
    void choose(const ResponseGetContact& contact);
    void showInviteModal();
    void shareInvitation();

    ContactsViewModel viewModel;
    bool allowGetContact = false;
    QList<LastestTransferModel> latestTransfers;
    QList<ResponseGetContact> contacts;
    QList<ResponseGetContact> searchContacts;

    Outlet<UIView> headerView{this, "headerView"};
    Outlet<SearchField> searchField{this, "searchField"};
    Outlet<UITableView> tblContent{this, "tblContent"};
};
