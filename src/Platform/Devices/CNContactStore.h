#pragma once

#include <QList>
#include <QString>
#include <functional>
#include <memory>
#include <optional>

struct CNContact {
    QString givenName;
    QString familyName;
    QList<QString> phoneNumbers; // as the user wrote them
};

// The address book. By default there is none, and access is refused; a vCard file can stand in for it.
class CNContactStore {
public:
    enum class AuthorizationStatus { notDetermined, restricted, denied, authorized };
    using Answer = std::function<void(bool granted, std::optional<QString> error)>;

    static AuthorizationStatus authorizationStatus() { return source->status(); }
    static void requestAccess(const Answer& answer); // answers in a later turn
    // In the book's own order. None: it can't be read.
    static std::optional<QList<CNContact>> enumerateContacts();

    // The device's address book. A host or a test may put its own here, which may answer from any thread.
    struct Source {
        virtual ~Source() = default;
        virtual AuthorizationStatus status() const = 0;
        virtual void request(const Answer& answer) = 0;
        virtual std::optional<QList<CNContact>> contacts() const = 0;
    };
    static std::shared_ptr<Source> source;

    // Read by the default source. It is set from the environment variable CONTACTS_FILE.
    static QString vCardFile;
};
