/*
 * Takes pictures of the transfer screens in states that are hard to judge by text alone: wrong
 * input, long values, a short or unknown balance, empty searches and open questions. Each test
 * walks through the flow with the shared steps and stops at a look() wherever a state is worth
 * keeping. The names given to look() differ between the tests, so no picture stands for two
 * states.
 */
#include "Backend/Services/WalletService.h"
#include "BankTransferTest.h"
#include "Features/BankTransfer/Texts.h"
#include "Support/LooksTest.h"
#include "Supports/Texts/String+Texts.h"

namespace {

using MultiLangueString::text;
using BankTransferLooks = LooksTest<BankTransferTest>;
// Since the tests run in two languages, buttons are found through text() or String::, and not by a
// fixed Vietnamese label.
IN_BOTH_LANGUAGES(BankTransferLooks);

TEST_P(BankTransferLooks, FromTheFormToTheResultAndTheLists) {
    openForm("An Phú");
    // Typed without ending the editing, so the picture shows the objection that appears while the
    // user is still in the field.
    typeNumber("97040912");
    look("bank-transfer-form-wrong");
    enterNumber("0123456789");
    enterAmount(1'500'000);
    look("bank-transfer-form");
    pressTransfer();
    look("bank-transfer-confirm");
    pressTransfer();
    enterPin();
    look("bank-transfer-result", {"in #2eb553"}); // the colour of a success is given
    tapAndSettle(text("Trang chủ"));

    // Comes after the payment on purpose: the paid recipient is by then among the recent ones in
    // this list.
    openRoute(Route::TRANSFER_BANK);
    look("bank-transfer-banks");
    tapAndSettle(String::beneficiary_directory_title());
    look("bank-transfer-beneficiaries");
    // The question is left unanswered, so it is still open for the picture and nothing is deleted.
    tap(outlet("removeView"));
    settle();
    look("bank-transfer-delete");
}

TEST_P(BankTransferLooks, OfferAndShortBalance) {
    // Exactly the amount to be sent: enough for the free withdrawal to be offered, but too little
    // once that is declined and the transfer's fee is added.
    backend().with<WalletService>([](auto& wallet) { wallet.balance = 50'000; });
    fill("HDBank", "9704370000031234", 50'000);
    pressTransfer();
    look("bank-transfer-offer");
    tapAndSettle(String::ibft_reject_withdraw_button_title());
    look("bank-transfer-confirm-short");
}

TEST_P(BankTransferLooks, ScannedCodeAndUnknownAccount) {
    openRoute(Route::TRANSFER_BANK_INPUT, scanned("970402", "9704020000000016", "250000", "1-DYNAMIC"));
    look("bank-transfer-scanned");
    enterNumber("123456");
    look("bank-transfer-not-found");
}

TEST_P(BankTransferLooks, LongValuesAndUnknownBalance) {
    signIn();
    backend().refuse("BALANCE", "500");
    // Opened directly with its data, since the long name and the largest amount are then free to
    // choose without an inquiry for the holder.
    openRoute(Route::CONFIRM_TRANSFER_IBFT, TransferIBFTData{.bankInfo = ZPay::shared()->getHDBank().value(),
                                                             .cardNumber = "9704370000000000005",
                                                             .cardHolder = "CONG TY TNHH THUONG MAI HOANG LONG",
                                                             .amount = 100'000'000});
    look("bank-transfer-confirm-long", {"in #e1484d"}); // the colour of an unknown balance is given
}

TEST_P(BankTransferLooks, SearchAndInformation) {
    openRoute(Route::TRANSFER_BANK, Dictionary{{"hideTranslate", true}});
    look("bank-transfer-picker");
    openRoute(Route::TRANSFER_BANK);
    look("bank-transfer-banks-first");
    tap(outlet("txtSearch"));
    type("xyz");
    look("bank-transfer-no-bank");
    openRoute(Route::IBFT_INFO_SERVICE);
    look("bank-transfer-information");
}

}
