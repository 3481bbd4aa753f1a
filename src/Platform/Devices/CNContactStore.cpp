#include "Platform/Devices/CNContactStore.h"

#include "Platform/Foundation/DispatchQueue.h"

#include <QFile>
#include <QRegularExpression>

namespace {

// The value of "N:Nguyễn;An;;;" at that place.
QString part(const QString& value, int place) {
    static const QRegularExpression separator("(?<!\\\\);"), escape("\\\\(.)");
    return value.split(separator).value(place).replace(escape, "\\1").trimmed();
}

class VCardFile : public CNContactStore::Source {
public:
    CNContactStore::AuthorizationStatus status() const override {
        return CNContactStore::vCardFile.isEmpty() ? CNContactStore::AuthorizationStatus::denied
                                                   : CNContactStore::AuthorizationStatus::authorized;
    }

    void request(const CNContactStore::Answer& answer) override {
        answer(status() == CNContactStore::AuthorizationStatus::authorized, std::nullopt);
    }

    std::optional<QList<CNContact>> contacts() const override {
        QFile file(CNContactStore::vCardFile);
        if (!file.open(QFile::ReadOnly)) return std::nullopt;
        static const QRegularExpression fold("\r?\n[ \t]");
        QList<CNContact> contacts;
        for (const auto& line : QString::fromUtf8(file.readAll()).remove(fold).split('\n')) {
            // "item1.TEL;TYPE=CELL:0901 234 567"
            const auto value = line.section(':', 1).trimmed();
            const auto name = line.section(':', 0, 0).section(';', 0, 0).section('.', -1).trimmed().toUpper();
            if (name == "BEGIN") contacts.append(CNContact());
            if (contacts.isEmpty()) continue;
            auto& contact = contacts.last();
            if (name == "N") contact.familyName = part(value, 0), contact.givenName = part(value, 1);
            if (name == "TEL") contact.phoneNumbers.append(value.startsWith("tel:") ? value.mid(4) : value);
        }
        return contacts;
    }
};

}

QString CNContactStore::vCardFile = qEnvironmentVariable("CONTACTS_FILE");
std::shared_ptr<CNContactStore::Source> CNContactStore::source = std::make_shared<VCardFile>();

void CNContactStore::requestAccess(const Answer& answer) {
    source->request([answer](bool granted, const std::optional<QString>& error) {
        DispatchQueue::main().async([=] { answer(granted, error); });
    });
}

std::optional<QList<CNContact>> CNContactStore::enumerateContacts() {
    if (authorizationStatus() != AuthorizationStatus::authorized) return std::nullopt;
    return source->contacts();
}
