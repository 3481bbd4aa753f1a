/*
 * Reads contacts from a vCard file that takes the place of an address book; without one, access is
 * refused and no list comes back.
 */
#include "Platform/Devices/CNContactStore.h"

#include "Support/TestCase.h"

#include <QTemporaryFile>

static std::string access() {
    std::string answer;
    CNContactStore::requestAccess([&](bool granted, const auto& error) { answer = granted && !error ? "yes" : "no"; });
    // The answer must not come within the call, only once advance() has run.
    EXPECT_EQ(answer, "");
    advance();
    return answer;
}

TEST(CNContactStore, RefusesAccessUnlessAFileStandsIn) {
    EXPECT_EQ(access(), "no");
    EXPECT_FALSE(CNContactStore::enumerateContacts());

    QTemporaryFile file;
    ASSERT_TRUE(file.open());
    // Covers an escaped semicolon, a line folded by CRLF and a space ("Văn " plus "An"), a group
    // prefix with a lower-case name, bare line feeds, and a number given as a tel: URI.
    file.write("BEGIN:VCARD\r\nVERSION:3.0\r\nN:Nguyễn\\; Lê;Văn \r\n An;;;\r\nFN:Văn An\r\n"
               "TEL;TYPE=CELL:+84 901 234 567\r\nitem1.tel:0281234567\r\nEND:VCARD\r\n"
               "BEGIN:VCARD\nVERSION:4.0\nN:;Bình;;;\nTEL;VALUE=uri:tel:0907654321\nEND:VCARD\n");
    file.close();
    CNContactStore::vCardFile = file.fileName();
    EXPECT_EQ(access(), "yes");
    const auto contacts = CNContactStore::enumerateContacts();
    ASSERT_TRUE(contacts);
    QStringList found;
    for (const auto& contact : *contacts)
        found += contact.familyName + "|" + contact.givenName + "|" + contact.phoneNumbers.join('|');
    EXPECT_EQ(found, (QStringList{"Nguyễn; Lê|Văn An|+84 901 234 567|0281234567", "|Bình|0907654321"}));
    CNContactStore::vCardFile = "/nowhere";
    EXPECT_FALSE(CNContactStore::enumerateContacts());
    // vCardFile is static, so it would reach into later tests.
    CNContactStore::vCardFile.clear();
}
