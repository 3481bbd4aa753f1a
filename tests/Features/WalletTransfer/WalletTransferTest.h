#pragma once

#include "Devices/StandInAddressBook.h"
#include "Features/WalletTransfer/Texts.h"
#include "Features/WalletTransfer/TransferDetailsData.h"
#include "Support/PayingTest.h"
#include "Supports/Stores/LastestTransferModel.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"

// A user with the sample address book, which may not be read yet.
class WalletTransferTest : public PayingTest {
public:
    static PayingScreen screen() {
        return {.button = "Chuyển tiền",
                .title = "Chuyển tiền",
                .requests = {{Wallet, {"ZPayTransfer", "BiometricTransfer"}},
                             {DirectBank, {"ZPayTransfer", "BiometricTransfer", "ZPayTransferConfirmOtp"}},
                             {Card, {"ZPayTransfer", "BiometricTransfer"}}},
                .tellsHost = true};
    }

protected:
    WalletTransferTest() { CNContactStore::source = std::make_shared<StandInAddressBook>(); }
    ~WalletTransferTest() override { CNContactStore::source = deviceBook; }

    void confirm(qint64 amount) { openRoute(Route::TRANSFER_DETAIL, TransferDetailsData{amount, 1'100, "Cơm", binh}); }
    // Wallet is not chosen explicitly: the tests take it as the source already set when the
    // details open.
    void reach(qint64 amount, Source source) override {
        signIn(RouteExport::QR_PAYMENT);
        confirm(amount);
        if (source != Wallet) choose(source);
    }
    void allowContacts() {
        tapAndSettle(String::allowGetContactTitle());
        wait(1);
        settle();
    }
    // The title of the page reads the same.
    void pressTransfer() {
        // The confirm button wins if the screen has one; otherwise the button of the amount screen
        // is pressed. So one helper serves both steps.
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
    // The initializer runs before the constructor's body, so this keeps the source from before the
    // swap, and the destructor can put it back for later tests.
    const std::shared_ptr<CNContactStore::Source> deviceBook = CNContactStore::source;
};
