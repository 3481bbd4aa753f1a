#include "Features/WalletTransfer/Contacts/AddressBook.h"

#include "Features/WalletTransfer/LatestRecipient.h"
#include "Platform/Devices/CNContactStore.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/String+Search.h"

static QString formatPhone(QString phone) {
    return phone.remove(' ').remove('-').replace("+84", "0").remove('(').remove(')');
}

std::optional<QList<RequestContactUpload>> AddressBook::read() {
    const auto contacts = CNContactStore::enumerateContacts();
    if (!contacts) return std::nullopt;
    QList<RequestContactUpload> entries;
    for (const auto& contact : *contacts) {
        const auto phone = formatPhone(contact.phoneNumbers.value(0));
        if (!phone.isEmpty() && isNumber(phone)) entries.append({contact.familyName + " " + contact.givenName, phone});
    }
    return entries;
}

QList<ResponseGetContact> AddressBook::merge(const QList<RequestContactUpload>& entries,
                                             const QList<ResponseGetContact>& known) {
    std::unordered_map<QString, const ResponseGetContact*> firstByNumber;
    for (const auto& contact : known)
        if (contact.phoneNumber && !isOwnNumber(contact.phoneNumber))
            firstByNumber.emplace(*contact.phoneNumber, &contact);
    QList<ResponseGetContact> merged;
    for (const auto& entry : entries)
        if (const auto found = firstByNumber.find(entry.phoneNumber); found != firstByNumber.end())
            merged.append(*found->second);
    return merged;
}

QList<ResponseGetContact> AddressBook::search(QList<ResponseGetContact> contacts, const QString& key) {
    const bool byNumber = isNumber(key);
    contacts.removeIf([&](const ResponseGetContact& contact) {
        return byNumber ? !getString(contact.phoneNumber).contains(key)
                        : ::search(getString(contact.contactName), key).isEmpty();
    });
    return contacts;
}
