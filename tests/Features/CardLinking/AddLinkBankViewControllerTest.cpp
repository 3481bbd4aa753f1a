/*
 * Opens the list of banks that can be linked and checks what it offers, how its search works and
 * where its exits lead. Linked cards, users and refusals are set in the backend before the step
 * that reads them. A tap on a bank then leads to the bank's page, to a form or to a message, and
 * the tests tell these apart by topScreen() and by the number of requests. The last tests draw the
 * screens and rows.
 */
#include "CardLinkingTest.h"
#include "Features/CardLinking/AddLinkCardFoundSearchBankCell.h"
#include "Features/CardLinking/CardIconHorizontalGlobalCell.h"
#include "Features/CardLinking/IntroAddBankView.h"
#include "Features/CardLinking/LinkCardSuggestHDBankCell.h"
#include "Features/CardLinking/Texts.h"
#include "Platform/UIKit/UIStackView.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class AddLinkBankTest : public CardLinkingTest {
protected:
    void search(const QString& key) {
        tap(outlet("txtSearch"));
        type(key);
        settle();
    }
    // Replaces the user's linked cards. One arg() fills both places marked %1, so bankId and
    // channelId are the same, and an empty list gives an empty cardList.
    void linkedAre(const QStringList& bankIDs) {
        QStringList cards;
        for (const auto& id : bankIDs)
            cards +=
                QString(R"({"id":"1","bankId":"%1","channelId":"%1","cardNumber":"","cardName":"","bankToken":""})")
                    .arg(id);
        backend().change("GET_LIST_LINK_BANK_CARD", R"({"resData":{"cardList":[)" + cards.join(',').toUtf8() + "]}}");
    }
};

TEST_F(AddLinkBankTest, TheDirectBanksShowWhileOneIsUnlinked) {
    // Two cards of one bank count once: with HDB twice, BIDV is still unlinked and the section
    // shows. With both banks linked, the repeated BIDV changes nothing and the section is gone.
    const std::pair<QStringList, bool> cases[]{{{"HDB", "HDB"}, true}, {{"HDB", "BIDV", "BIDV"}, false}};
    for (const auto& [linked, showsDirect] : cases) {
        linkedAre(linked);
        openRoute(Route::LINK_BANK);
        EXPECT_EQ(shows(StringVi::bank_support_cashin_cashout_title), showsDirect);
        EXPECT_EQ(shows("BIDV"), showsDirect);
        EXPECT_FALSE(shows("HDBank") || shows("Visa"));
        EXPECT_TRUE(shows("An Phú") && shows("Cửu Long"));
        back();
    }
    // The list was opened twice but fetched once.
    EXPECT_EQ(backend().requests("GET_SUPPORT_BANK_LIST").size(), 1) << "the session's list is current";
}

TEST_F(AddLinkBankTest, AnUnverifiedUserIsAskedForTwiceAndSentHome) {
    backend().setUser(User::UnderReview);
    openRoute(Route::LINK_BANK);
    // One request comes with the sign-in, the other two from this screen.
    EXPECT_EQ(backend().requests("PROFILE").size(), 1 + 2);
    EXPECT_TRUE(shows(StringVi::error_msg_check_profile));
    tapAndSettle(StringVi::confirmTitle);
    EXPECT_EQ(value<bool>(reports.value(0), "popTopHome"), true);
}

TEST_F(AddLinkBankTest, ASearchTypedBeforeTheListHasComeLosesNothing) {
    signIn();
    // Without the session's list the screen has to fetch it. advance() lets the screen appear
    // without waiting for that answer, so the key is typed while the list is still empty.
    ZPay::shared()->SUPPORT_BANK.reset();
    WireframeService::open(Route::LINK_BANK, {}, {}, false);
    advance();
    outlet("txtSearch")->becomeFirstResponder();
    // Typed without accents, it still finds the bank whose name has them.
    type("truong");
    settle();
    EXPECT_TRUE(shows("Ngân hàng Trường Sơn"));
    EXPECT_FALSE(shows("Hạ Long"));
    // Tapping the icon ends the search, and the full list returns.
    tap(outlet("searchIconView"));
    settle();
    EXPECT_TRUE(shows("Hạ Long"));
}

TEST_F(AddLinkBankTest, ABankUnderMaintenanceIsNotLinked) {
    openRoute(Route::LINK_BANK);
    tapAndSettle("Biển Đông");
    EXPECT_TRUE(shows("Ngân hàng đang bảo trì"));
    tapAndSettle(String::dong());
    // The search is a second way to the same bank, so the maintenance has to stop it there too.
    search("bien");
    tapAndSettle("Ngân hàng Biển Đông");
    EXPECT_EQ(topScreen(), listScreen);
    EXPECT_TRUE(backend().requests("LinkComesticBank").isEmpty());
}

TEST_F(AddLinkBankTest, APartnerBankHasItsOwnFormAfterANewPin) {
    backend().setUser(User::WithoutPin);
    openRoute(Route::LINK_BANK, Dictionary{{"linkBankPayment", true}});
    search("bidv");
    tapAndSettle("Đầu tư");
    // The new PIN is entered twice, the second time to confirm it.
    for (int entry = 0; entry < 2; ++entry) {
        type("135790");
        wait(1);
    }
    wait(3);
    const auto input = std::any_cast<Dictionary>(dynamic_cast<ScreenInput&>(*getTopViewController()).inputData);
    EXPECT_EQ(value<ResponseSupportBankList::BankData>(input, "bank")->bankID, "BIDV");
    // The opener's dictionary is handed on whole under a key that has the same name as the flag
    // inside it, so the flag lies one level deeper.
    EXPECT_EQ(value<bool>(*value<Dictionary>(input, "linkBankPayment"), "linkBankPayment"), true);
}

TEST_F(AddLinkBankTest, ARefusedPageIsToldUnlessTheServerHasFailed) {
    openRoute(Route::LINK_BANK);
    // The silent case has to come first, since a message from the other one would still be on the
    // screen.
    for (const auto& [code, isTold] : {std::pair{"500", false}, {"028", true}}) {
        backend().refuse("LinkComesticBank", code, "Thử lại sau nhé");
        tapAndSettle("Hạ Long");
        EXPECT_EQ(shows("Thử lại sau nhé"), isTold) << code;
    }
}

TEST_F(AddLinkBankTest, TwoQuickTapsOpenOnePage) {
    for (const char* host : {"ZUVELAPAY", "PELTOPAY"}) {
        tenant = host;
        signIn();
        openRoute(Route::LINK_BANK);
        for (int taps = 0; taps < 2; ++taps) tap("Hạ Long");
        settle();
        EXPECT_EQ(topScreen(), pageScreen);
        // A single back reaches the list, so the second tap has not put another page on top.
        back();
        EXPECT_EQ(topScreen(), listScreen) << host;
        back();
    }
    // Only one of the two tenants asks for the bank's page at the tap. The other begins with the
    // card form, which sends nothing until it is submitted.
    EXPECT_EQ(backend().requests("LinkComesticBank").size(), 1);
}

TEST_F(AddLinkBankTest, BackEndsAFlowThatBeganHere) {
    start(RouteExport::ZP_LINKBANK);
    back();
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, false, false"});

    // In the payment flow, back leaves the SDK only for a user who has no bank. takeLast() removes
    // the report, so the second round can't read that of the first.
    for (const auto& [user, leaves] : {std::pair{User::WithoutBank, true}, {User::Verified, false}}) {
        backend().setUser(user);
        ZPay::shared()->beginPage();
        signIn(RouteExport::QR_PAYMENT);
        openRoute(Route::LINK_BANK);
        back();
        EXPECT_EQ(reports.takeLast().contains("exitSDK"), leaves);
    }
}

TEST_F(AddLinkBankTest, AReusedRowHasNoLogo) {
    signIn();
    const auto cell = show(loadView<AddLinkCardFoundSearchBankCell>());
    cell->setData(*ZPay::shared()->getHDBank());
    const auto& logo = dynamic_cast<UIImageView&>(*outlet("imageBank"));
    // The logo is loaded asynchronously. Without waiting for it, the check after the reuse would
    // pass on a row that never had a logo.
    ASSERT_TRUE(waitUntil([&] { return logo.image().has_value(); }));
    cell->prepareForReuse();
    EXPECT_FALSE(logo.image());
}

using AddLinkBankLooks = LooksTest<AddLinkBankTest>;
IN_BOTH_LANGUAGES(AddLinkBankLooks);

TEST_P(AddLinkBankLooks, ListAndSearch) {
    backend().setUser(User::WithoutBank);
    openRoute(Route::LINK_BANK);
    look("link-banks");
    tapAndSettle("Biển Đông");
    look("link-maintenance");
    tapAndSettle(String::dong());
    search("n");
    look("link-search");
    search("xyz");
    look("link-search-nothing");
}

TEST_P(AddLinkBankLooks, RowsThatNoListHas) {
    // One object listens to both rows, so the order of the taps shows in a single list.
    struct Listener : CardIconHorizontalGlobalCellDelegate, LinkCardSuggestHDBankCellDelegate {
        void onPressIconAddGlobalBank(const QString& type) override { heard += type; }
        void onPressSuggestHDBank() override { heard += "partner"; }
        QStringList heard;
    };
    signIn();
    const auto listener = std::make_shared<Listener>();
    const auto suggestion = loadView<LinkCardSuggestHDBankCell>();
    const auto schemes = loadView<CardIconHorizontalGlobalCell>();
    suggestion->delegate = listener;
    schemes->delegate = listener;
    suggestion->updateDirectBank();
    const auto page = std::make_shared<UIStackView>();
    page->setBackgroundColor(UIColor::white);
    page->addArrangedSubview(suggestion);
    page->addArrangedSubview(schemes);
    page->addArrangedSubview(loadView<IntroAddBankView>());
    show(page)->fillSuperview();
    settle();
    look("link-rows");
    EXPECT_TRUE(shows("tối thiểu 10,000đ để"));
    // The partner's row reports a tap without a name, while the card schemes report theirs in
    // lower case.
    for (const char* name : {"HDBank", "Mastercard", "JCB"}) tap(name);
    EXPECT_EQ(listener->heard.join(' '), "partner mastercard jcb");
}

}
