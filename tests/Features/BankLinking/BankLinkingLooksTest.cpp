/*
 * Follows linking and unlinking a card through the running app, comparing pictures on the way. The
 * first test goes from the choice of bank over intro, form and OTP to the result, and the second
 * from the list of cards to a confirmed unlinking.
 */
#include "Support/LooksTest.h"
#include "Supports/Texts/String+Texts.h"

namespace {

using MultiLangueString::text;
using BankLinkingLooks = LooksTest<>;
IN_BOTH_LANGUAGES(BankLinkingLooks);

TEST_P(BankLinkingLooks, ACardIsLinkedWithItsDateAndTheBanksOtp) {
    openRoute(Route::VIEW_DIRECT_BANK);
    look("bank-link-choice");
    tapAndSettle("BIDV");
    look("bank-link-intro");
    tapAndSettle(String::bat_dau());
    wait(1);
    type("9704181234567897");
    settle();
    tap(outlet("dateInputView"));
    type("0124");
    look("bank-link-form");

    // Backspace shortens "0124" to "012", which must block the request. End and "3" then make it
    // "0123", the value expected in the body.
    press(Qt::Key_Backspace);
    tapAndSettle(text(StringVi::linkNowTitle));
    EXPECT_TRUE(backend().requests("LINK_HD_BANK").isEmpty()) << "a shortened date is not sent";
    tap(outlet("dateInputView"));
    press(Qt::Key_End);
    type("3");
    tapAndSettle(text(StringVi::linkNowTitle));
    EXPECT_TRUE(backend().requests("LINK_HD_BANK").value(0).body.contains("\"0123\""));
    wait(1);
    type("000000");
    tapAndSettle(String::tiep_tuc());
    wait(1);
    EXPECT_TRUE(outlet("otpInput")) << "a wrong OTP keeps the sheet";
    tap(outlet("otpInput"));
    // The wrong code still fills the boxes, so its six digits are deleted before the right one is
    // typed.
    for (int digit = 0; digit < 6; ++digit) press(Qt::Key_Backspace);
    type("123456");
    tapAndSettle(String::tiep_tuc());
    wait(1);
    settle();
    EXPECT_TRUE(outlet("buttonTopupView")) << texts().join(" | ").toStdString();
}

TEST_P(BankLinkingLooks, ACardIsOpenedAndUnlinked) {
    openRoute(Route::MANAGE_LINK_BANK);
    look("bank-link-list");
    tapAndSettle("An Phú");
    look("bank-link-card");
    EXPECT_TRUE(shows("970401******5678") && shows(String::khong_ho_tro()));
    tapAndSettle(String::huy_lien_ket());
    // The first tap asks for confirmation, this second one confirms.
    tapAndSettle(String::huy_lien_ket());
    settle();
    EXPECT_EQ(topScreen(), "ManageLinkedBankVC");
    EXPECT_TRUE(shows(String::huy_lien_ket_the_thanh_cong()));
    EXPECT_FALSE(shows("An Phú"));
}

}
