/*
 * Shows the payment source view first with the wallet and a bonus, then with a card, and checks
 * its texts and the two callbacks that its taps trigger.
 */
#include "Features/Bills/Confirm/SourceBankWalletView.h"
#include "Balances.h"

#include "Support/LooksTest.h"
#include "Supports/Texts/String+Texts.h"

namespace {

using SourceBankWalletViewLooks = LooksTest<>;
IN_BOTH_LANGUAGES(SourceBankWalletViewLooks);

TEST_P(SourceBankWalletViewLooks, WalletThenCard) {
    signIn();
    balances().take(1'250'000);
    const auto view = loadView<SourceBankWalletView>();
    QStringList heard;
    view->onSwitchBonus = [&] { heard += "switch"; };
    view->onTapChangeSofBank = [&] { heard += "change"; };
    const auto limit = ZPay::shared()->maxTopupLimit;
    // One above the limit brings the warning; exactly the limit, as used for the card below,
    // doesn't. Of the bonus, the 10,000 in use is displayed and not the 50,000 held.
    view->setBalance({}, {.origin = limit + 1, .subBalance = 50'000, .useSubBalance = 10'000});
    show(view);
    EXPECT_TRUE(shows(": 1.250.000đ") && shows(" 10.000đ ") && shows(String::so_tien_vuot_qua_han_muc_giao_dich()));
    EXPECT_EQ(complaints(), QStringList());
    draw(QString("bills-source-") + rawValue(GetParam()));
    tap(outlet("switchExtraMoney"));
    tap(outlet("changeSofLabel"));
    settle();
    EXPECT_EQ(heard, (QStringList{"switch", "change"}));

    // An unknown bank still shows the card's last four digits.
    view->setBalance(PaymentCard{.bankID = "UNKNOWN", .cardNumber = "970400001234"}, {.origin = limit});
    EXPECT_TRUE(shows(": **** 1234"));
    EXPECT_FALSE(shows(String::vi_thuong()) || shows(String::so_tien_vuot_qua_han_muc_giao_dich()));
}

}
