#include "Supports/Stores/LastestTransferModel.h"

#include "Support/SessionTest.h"
#include "Supports/Stores/Preferences.h"

namespace {

class LastestTransferModelTest : public SessionTest {
protected:
    static void save(int phone, const QString& name = {}) {
        const ResponseGetContact contact{name, QString::number(phone)};
        saveLatestTransfer({contact},
                           [&](const auto& stored) { return stored.contact.phoneNumber == contact.phoneNumber; });
    }
    static QString saved() {
        QStringList entries;
        for (const auto& [contact, type] : Preferences::instance().getLatestTransfers())
            entries += *contact.phoneNumber + *contact.contactName;
        return entries.join(' ');
    }
};

}

TEST_F(LastestTransferModelTest, KeepsTheTwentyLatestRecipientsOnceEach) {
    for (int phone = 1; phone <= 21; ++phone) save(phone);
    EXPECT_EQ(saved(), "21 20 19 18 17 16 15 14 13 12 11 10 9 8 7 6 5 4 3 2");
    save(14, "Lan");
    EXPECT_EQ(saved(), "14Lan 21 20 19 18 17 16 15 13 12 11 10 9 8 7 6 5 4 3 2");
}
