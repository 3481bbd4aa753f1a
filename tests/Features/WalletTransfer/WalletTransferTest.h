#pragma once

#include "Devices/StandInAddressBook.h"
#include "Features/WalletTransfer/TransferDetailsData.h"
#include "Support/FlowTest.h"
#include "Supports/Stores/LastestTransferModel.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"

// A user with the sample address book, which may not be read yet.
class WalletTransferTest : public FlowTest {
protected:
    WalletTransferTest() { CNContactStore::source = std::make_shared<StandInAddressBook>(); }
    ~WalletTransferTest() override { CNContactStore::source = deviceBook; }

    void allowContacts() {
        tapAndSettle(MultiLangueString::text(StringVi::allowGetContactTitle));
        wait(1);
        settle();
    }
    // The title of the page reads the same.
    void pressTransfer() {
        tap(outlet(outlet("confirmTransferButtonView") ? "confirmTransferButtonView" : "transferButtonView"));
        settle();
    }
    static void remember(const QList<LastestTransferModel>& transfers) {
        Preferences::instance().setLatestTransfers(transfers);
    }

    const ResponseGetContact binh{"Trần Thị Bình", "0912345678", "TRẦN THỊ BÌNH", "W0912345678"};
    const LastestTransferModel account{
        {.ibft = TransferIBFTData{.cardNumber = "0123456789", .cardHolder = "LE VAN BA"}}, LastestTransferType::bank};

private:
    const std::shared_ptr<CNContactStore::Source> deviceBook = CNContactStore::source;
};
