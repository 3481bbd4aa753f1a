/*
 * Covers the cards a user has already linked: the list, the detail of one card, and its unlinking
 * with success, refusal or no connection. The fixture opens a card from the list, unlinks it by
 * two taps, or shows the unlink sheet on its own with an optional listener. Tests prepare the user
 * and the backend's refusals first, then read the result from the texts, the requests and the top
 * screen. The closing tests compare pictures of the same states.
 */
#include "Features/BankLinking/PopupUnlinkCardView.h"
#include "Features/BankLinking/Texts.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Support/LooksTest.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class LinkedCardsTest : public FlowTest {
protected:
    void openCard(const QString& bank) {
        openRoute(Route::MANAGE_LINK_BANK);
        tapAndSettle(bank);
    }
    void unlink() {
        // The card's button and the confirming button carry the same text, so one loop serves
        // both: open the confirmation, then accept it.
        for (int step = 0; step < 2; ++step) tapAndSettle(String::huy_lien_ket());
    }
    // Without a listener the sheet is only displayed, which is enough for a picture. With one, its
    // buttons are reported as submit or close.
    void openUnlinkSheet(const std::shared_ptr<ModalDelegate>& listener = nullptr) {
        const ModalData data{.showSubmit = false,
                             .title = String::huy_lien_ket(),
                             .contentHeight = 200,
                             .childView = loadView<PopupUnlinkCardView>()};
        WireframeService::openModal(ModalServiceType::commonPopup{data, listener});
        settle();
    }
};

TEST_F(LinkedCardsTest, ACardShowsWhatItsBankAllows) {
    // Each row gives a card's masked number and two independent flags. The first card can withdraw
    // and so shows a withdrawal limit, the second shows the unsupported text instead, and the
    // third also lacks withdrawal and is locked as well.
    const struct {
        QString bank, number;
        bool canWithdraw, isDisabled;
    } cases[]{{"HDBank", "970437******1234", true, false},
              {"An Phú", "970401******5678", false, false},
              {"Sao Mai", "970402******9012", false, true}};
    openRoute(Route::MANAGE_LINK_BANK);
    for (const auto& [bank, number, canWithdraw, isDisabled] : cases) {
        SCOPED_TRACE(bank.toStdString());
        tapAndSettle(bank);
        EXPECT_TRUE(shows(number) && shows(StringVi::topup_limit_title));
        EXPECT_EQ(shows(StringVi::withdraw_limit_title), canWithdraw);
        EXPECT_EQ(shows(String::khong_ho_tro()), !canWithdraw);
        EXPECT_EQ(shows("Thẻ đang tạm khoá"), isDisabled);
        back();
    }
    // Three cards were opened and left again, yet the list was requested just once.
    EXPECT_EQ(backend().requests("GET_LIST_LINK_BANK_CARD").size(), 1) << "the session's cards serve again";
}

TEST_F(LinkedCardsTest, TheLastCardIsUnlinkedOnce) {
    backend().setUser(User::CardOnly);
    openCard("An Phú");
    tapAndSettle(String::huy_lien_ket());
    // The confirmation is tapped twice in a row, and the second tap must not send another request
    // for a card that is already being removed.
    tap(withText(String::huy_lien_ket()), 2);
    settle();
    settle();
    EXPECT_EQ(backend().requests("UnlinkBank").size(), 1);
    EXPECT_EQ(topScreen(), "ManageLinkedBankVC");
    EXPECT_TRUE(shows(String::huy_lien_ket_the_thanh_cong()));
    // With the only card gone, the heading for banks that support top-ups disappears too, and the
    // profile no longer counts as linked to a bank.
    EXPECT_FALSE(shows("An Phú") || shows(StringVi::bank_support_cashin_title));
    EXPECT_FALSE(ZPay::shared()->userProfile->linkBank);
}

TEST_F(LinkedCardsTest, ACardThatCannotBeUnlinkedStays) {
    openCard("HDBank");
    backend().refuse("UnlinkBank", "555", "Không được");
    unlink();
    EXPECT_TRUE(shows("Không được"));
    // The refusal's message is closed before the second attempt, which then fails for lack of a
    // connection. Neither attempt may leave the card's screen for the list.
    tapAndSettle(StringVi::closeTitle);
    setOnline(false);
    unlink();
    wait(1);
    EXPECT_FALSE(shows(String::huy_lien_ket_the_thanh_cong()));
    EXPECT_NE(topScreen(), "ManageLinkedBankVC");
}

TEST_F(LinkedCardsTest, AnUnknownCardIsReported) {
    // The card passed in is empty, and code 906 for its details has to come back to the caller as
    // "notFound" after the message is closed.
    backend().refuse("GET_LINK_BANK_CARD_BY_ID_DETAILS", "906", "Không có");
    openRoute(Route::CARD_INFO, BaseAPIResponse::ResponseLinkBank::CardData());
    tapAndSettle(StringVi::closeTitle);
    wait(1);
    EXPECT_EQ(value<bool>(reports.value(0), "notFound"), true);
}

TEST_F(LinkedCardsTest, AUserUnderReviewCannotAddACard) {
    backend().setUser(User::UnderReview);
    start(RouteExport::HOME); // which asks how far the check is
    openRoute(Route::MANAGE_LINK_BANK);
    tapAndSettle(StringVi::waitingIndentifyTitle);
    // Neither tapping the waiting notice nor the cell may lead away from the list while the check
    // is pending.
    tap(outlet("containCellView"));
    settle();
    EXPECT_EQ(topScreen(), "ManageLinkedBankVC");
}

TEST_F(LinkedCardsTest, TheUnlinkSheetTellsItsAnswer) {
    struct Listener : ModalDelegate {
        void onModalSubmit() override { heard += "submit"; }
        void onModalClose() override { heard += "close"; }
        QStringList heard;
    };
    const auto listener = std::make_shared<Listener>();
    openCard("HDBank");
    // The buttons are found by outlet name and not by text, because the sheet's title and the card
    // below it use the same wording as the submit button.
    for (const char* button : {"submitBox", "cancelBox"}) {
        openUnlinkSheet(listener);
        tap(outlet(button));
        settle();
    }
    EXPECT_EQ(listener->heard, QStringList({"submit", "close"}));
}

using LinkedCardsLooks = LooksTest<LinkedCardsTest>;
IN_BOTH_LANGUAGES(LinkedCardsLooks);

TEST_P(LinkedCardsLooks, TheListACardAndItsUnlinking) {
    openRoute(Route::MANAGE_LINK_BANK);
    look("bank-link-list");
    tapAndSettle("HDBank");
    look("bank-link-card");
    tapAndSettle(String::huy_lien_ket());
    look("bank-link-unlink");
    // Closing the confirmation leaves the card linked, and the separate sheet is then opened over
    // it.
    tapAndSettle(String::dong());
    openUnlinkSheet();
    look("bank-link-unlink-sheet");
}

TEST_P(LinkedCardsLooks, ADisabledCardAndOneWithoutItsDetail) {
    openCard("Sao Mai");
    look("bank-link-card-disabled");
    back();
    // The refusal is set only after the first card was shown, so it affects just the second card's
    // details.
    backend().refuse("GET_LINK_BANK_CARD_BY_ID_DETAILS", "555");
    tapAndSettle("An Phú");
    look("bank-link-card-unknown");
}

TEST_P(LinkedCardsLooks, BeforeVerification) {
    backend().setUser(User::New);
    openRoute(Route::MANAGE_LINK_BANK);
    look("bank-link-list-unverified");
    // The list of an unverified user offers verification, and accepting it must open another
    // screen.
    tapAndSettle(String::verifyNowTitle());
    EXPECT_NE(topScreen(), "ManageLinkedBankVC");
}

}
