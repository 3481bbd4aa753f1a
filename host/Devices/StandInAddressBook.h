#pragma once

#include "Platform/Devices/CNContactStore.h"

// An address book for a machine that has none. It may be read once that has been asked for.
class StandInAddressBook : public CNContactStore::Source {
public:
    // From now on the kit gets this book, unless CONTACTS_FILE names a real one.
    static void plugIn();

    CNContactStore::AuthorizationStatus status() const override { return access; }
    void request(const CNContactStore::Answer& answer) override;
    std::optional<QList<CNContact>> contacts() const override;

private:
    CNContactStore::AuthorizationStatus access = CNContactStore::AuthorizationStatus::notDetermined;
};
