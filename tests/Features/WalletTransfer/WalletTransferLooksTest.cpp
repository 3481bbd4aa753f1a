/*
 * Walks through the transfer screens and calls look() with a name at each stop. The walks are
 * TEST_Ps, run for the parameters that IN_BOTH_LANGUAGES supplies, so menu labels come from String
 * functions, while recipients and amounts are tapped as literals.
 */
#include "Features/WalletTransfer/Texts.h"
#include "Features/WalletTransfer/WalletTransferTest.h"
#include "Support/LooksTest.h"
#include "Supports/Configuration/Settings.h"

namespace {
using WalletTransferLooks = LooksTest<WalletTransferTest>;
}

IN_BOTH_LANGUAGES(WalletTransferLooks);

TEST_P(WalletTransferLooks, FromTheHubToTheResult) {
    signIn();
    auto atBank = account;
    // The fixture's account is const and has no bank info, so a copy gets it.
    atBank.contact.ibft->bankInfo = ZPay::shared()->getHDBank().value();
    remember({{binh},
              atBank,
              {{"Chi", "0987654321", "LÊ THỊ CHI"}},
              {{"Đức", "0977000111", "HOÀNG MINH ĐỨC"}},
              {{"", "0909888777"}}});
    openRoute(Route::TRANSFER_MONEY);
    look("transfer-hub");
    tapAndSettle(String::transfer_wallet_menu_title());
    look("transfer-access");
    allowContacts();
    look("transfer-contacts");
    tapAndSettle("Phạm Dũng");
    look("transfer-invitation");
    tap(outlet("btnClose"));
    settle();
    tapAndSettle("Trần Thị Bình");
    tapAndSettle("200.000");
    tap(outlet("noteInput"));
    type("Tiền ăn trưa tuần này, cảm ơn Bình nhiều nhé");
    window->endEditing();
    settle();
    look("transfer-amount");
    // pressTransfer() serves twice: first it leaves the amount screen, then it confirms, after
    // which 123456 is typed.
    pressTransfer();
    look("transfer-confirmation");
    pressTransfer();
    type("123456");
    settle();
    settle();
    look("transfer-result", {"#2eb553"});
}

TEST_P(WalletTransferLooks, TheFirstTimeAndASearch) {
    openRoute(Route::TRANSFER_MONEY);
    look("transfer-hub-first");
    openRoute(Route::TRANSFER_WALLET, Dictionary{{"TOPUP_MOBILE", true}});
    allowContacts();
    look("transfer-phone-book");
    tap(outlet("txtSearch"));
    type("0333444555");
    settle();
    look("transfer-search");
}

TEST_P(WalletTransferLooks, WhereTheWalletIsShort) {
    signIn();
    // Each bank's cashinMax falls below the 6,000,000 to be sent, so the amount is over the limit
    // of every one.
    for (auto& bank : ZPay::shared()->SUPPORT_BANK->bankList) bank.cashinMax = 5'000'000;
    confirm(6'000'000);
    look("transfer-over-limit");
    back();
    Settings::shared().onlyTransferWallet = true;
    confirm(6'000'000);
    look("transfer-wallet-only");
}
