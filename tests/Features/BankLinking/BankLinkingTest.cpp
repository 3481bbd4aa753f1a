/*
 * Plays the bank linking screens against a scripted backend and checks the requests sent, the
 * texts shown and the screen on top. The fixture's helpers build on each other: a bank is chosen,
 * its intro started, the number typed and sent, then the OTP confirmed. Backend answers and the
 * kind of user are set before the step that needs them. The unlinking tests start from the list of
 * cards instead, and the last two compare pictures.
 */
#include "Features/BankLinking/PopupUnlinkCardView.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Support/LooksTest.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

namespace {

using MultiLangueString::text;

class BankLinkingTest : public FlowTest {
protected:
    void chooseBank(const QString& shortName) {
        openRoute(Route::VIEW_DIRECT_BANK);
        tapAndSettle(shortName);
    }
    void openForm(const QString& shortName) {
        chooseBank(shortName);
        tapAndSettle(String::bat_dau());
        wait(1);
    }
    void enter(const QString& typed) {
        type(typed);
        wait(1);
    }
    void pressLink() { tapAndSettle(text(StringVi::linkNowTitle)); }
    // Expects the link request to have been accepted, since the digits go to whatever has the
    // keyboard focus, which should be the OTP boxes by then.
    void confirmByOtp() {
        wait(1);
        enter("123456");
        tapAndSettle(String::tiep_tuc());
        wait(1);
    }
    qsizetype linkRequests() { return backend().requests("LINK_HD_BANK").size(); }
};

TEST_F(BankLinkingTest, ANewPinThenAnAccountThenTheTopup) {
    backend().setUser(User::WithoutPin);
    openForm("BIDV");
    // A user without a PIN has to create one first, by typing it twice, before the account form
    // appears.
    enter("135790");
    enter("135790");
    wait(4);
    ASSERT_EQ(topScreen(), "LinkHDBankAccountVC");
    enter("12");
    pressLink();
    EXPECT_EQ(linkRequests(), 0) << "the number is too short";
    // The field keeps the "12" from the first try, so these digits complete it to "1234567890".
    tap(outlet("bankCardInputView"));
    enter("34567890");
    // The button is pressed a second time before the first press has settled, and still only one
    // request may go out.
    tap(text(StringVi::linkNowTitle));
    pressLink();
    EXPECT_EQ(linkRequests(), 1);
    confirmByOtp();
    ASSERT_TRUE(outlet("buttonTopupView"));
    tap(outlet("buttonTopupView"));
    wait(2);
    EXPECT_EQ(topScreen(), WireframeService::screenName(Route::CASHIN));
}

TEST_F(BankLinkingTest, AnEmptyVerifiedNumberIsTypedByTheUser) {
    // With an empty verified ID number the form cannot fill that row itself. The link is held back
    // until the user has typed one, and the typed value is what gets sent.
    backend().change("PROFILE", R"({"resData":{"kycInfo":{"idNumber":""}}})");
    openForm("BIDV");
    enter("1234567890");
    pressLink();
    EXPECT_EQ(linkRequests(), 0);
    tap(outlet("cmndInputView"));
    enter("079123");
    pressLink();
    EXPECT_TRUE(backend().requests("LINK_HD_BANK").value(0).body.contains("\"079123\""));
}

TEST_F(BankLinkingTest, ARefusalKeepsTheFormAndADelayIsPending) {
    openForm("BIDV");
    enter("1234567890");
    backend().refuse("LINK_HD_BANK", "555", "Không được");
    pressLink();
    EXPECT_TRUE(shows("Không được") && shows(StringVi::linkNowTitle));
    wait(5);
    // Code 555 left the form in place for another try, whereas 900 counts as a link still being
    // processed: its message is shown, but no button for a top-up.
    backend().refuse("LINK_HD_BANK", "900", "Đang chờ");
    pressLink();
    EXPECT_TRUE(shows("Đang chờ"));
    EXPECT_FALSE(outlet("buttonTopupView"));
}

TEST_F(BankLinkingTest, ACardThatCannotBeUnlinkedStays) {
    openRoute(Route::MANAGE_LINK_BANK);
    tapAndSettle("HDBank");
    backend().refuse("UnlinkBank", "555", "Không được");
    // Two taps are needed, the first to open the confirmation and the second to give it.
    for (int step = 0; step < 2; ++step) tapAndSettle(String::huy_lien_ket());
    EXPECT_TRUE(shows("Không được"));
    tapAndSettle(StringVi::closeTitle);
    setOnline(false);
    // The same attempt without a connection must not claim success or return to the list either.
    for (int step = 0; step < 2; ++step) tapAndSettle(String::huy_lien_ket());
    wait(1);
    EXPECT_FALSE(shows(String::huy_lien_ket_the_thanh_cong()));
    EXPECT_NE(topScreen(), "ManageLinkedBankVC");
}

TEST_F(BankLinkingTest, AnUnknownCardIsReported) {
    backend().refuse("GET_LINK_BANK_CARD_BY_ID_DETAILS", "906", "Không có");
    openRoute(Route::CARD_INFO, BaseAPIResponse::ResponseLinkBank::CardData());
    tapAndSettle(StringVi::closeTitle);
    wait(1);
    // Closing the message ends the screen, and the caller learns through the first report that the
    // card was not found.
    EXPECT_EQ(value<bool>(reports.value(0), "notFound"), true);
}

TEST_F(BankLinkingTest, AUserUnderReviewCannotAddACard) {
    backend().setUser(User::UnderReview);
    start(RouteExport::HOME); // which asks how far the check is
    openRoute(Route::MANAGE_LINK_BANK);
    EXPECT_TRUE(shows(StringVi::waitingIndentifyTitle));
    tap(outlet("containCellView"));
    settle();
    EXPECT_EQ(topScreen(), "ManageLinkedBankVC");
}

TEST_F(BankLinkingTest, TheUnlinkSheetTellsItsAnswer) {
    struct Listener : ModalDelegate {
        void onModalSubmit() override { heard += "submit"; }
        void onModalClose() override { heard += "close"; }
        QStringList heard;
    };
    const auto listener = std::make_shared<Listener>();
    openRoute(Route::VIEW_DIRECT_BANK);
    for (const auto& button : {String::huy_lien_ket(), String::dong()}) {
        // Each round loads a new sheet, as the previous one was closed by its button. The listener
        // outlives both, so its list shows the order of the answers.
        const ModalData data{.showSubmit = false, .contentHeight = 300, .childView = loadView<PopupUnlinkCardView>()};
        WireframeService::openModal(ModalServiceType::commonPopup{data, listener});
        settle();
        tapAndSettle(button);
    }
    EXPECT_EQ(listener->heard, QStringList({"submit", "close"}));
}

using PartnerBankLooks = LooksTest<BankLinkingTest>;
IN_BOTH_LANGUAGES(PartnerBankLooks);

TEST_P(PartnerBankLooks, ConditionsAndAShortNumber) {
    chooseBank("HDBank");
    look("bank-link-intro-partner");
    tapAndSettle(String::bat_dau());
    wait(1);
    enter("123");
    look("bank-link-form-short");
}

TEST_P(PartnerBankLooks, BeforeVerification) {
    backend().setUser(User::New);
    openRoute(Route::MANAGE_LINK_BANK);
    look("bank-link-list-unverified");
}

}
