/*
 * Follows a top-up from the amount to its result, opened by the host or by another screen that
 * needs money in the wallet. The first press on the button opens the sheet and the second one
 * pays, which is why pressTopup() often stands twice. Outcomes reach the host through hostHeard
 * and a waiting screen through reports, and the tests check that each hears its own answer and
 * hears it once. Amounts ending in 1, 3, 4 or 5 lead to failures or pending results.
 */
#include "Balances.h"
#include "Features/Bases/Amounts/AmountLimits.h"
#include "Features/Bases/Sources/SofCell.h"
#include "Features/Bases/Topup/TopupViewData.h"
#include "Support/LooksTest.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Texts/String+Texts.h"
#include "TopupTest.h"

namespace {

class TopupViewControllerTest : public TopupTest {
protected:
    // For a paying screen whose wallet is short.
    void topUpForOpener(qint64 amount) {
        // reported() accepts exactly one report, so those of earlier runs have to go first.
        reports.clear();
        openRoute(Route::CASHIN, TopupViewData{.amount = amount, .isNotiTopupSuccess = true});
        pressTopup();
        pressTopup();
        enterPin();
        enterOtp();
    }
    // Two reports give nullopt just as none does, so a doubled answer fails the comparison as
    // well.
    std::optional<TransactionStatus> reported() const {
        return reports.size() == 1 ? value<TransactionStatus>(reports.first(), "topupSuccess") : std::nullopt;
    }
    // The sheet is known by its back button, which is also used to close it, so the caller finds
    // the amount screen as before.
    bool offersSheet() {
        pressTopup();
        if (!outlet("imvBack")) return false;
        tap(outlet("imvBack"));
        settle();
        return true;
    }
};

using TopupLooks = LooksTest<TopupTest>;

}

JOIN_OUTCOMES(TopupTest);
IN_BOTH_LANGUAGES(TopupLooks);

TEST_F(TopupViewControllerTest, TheHostHearsOfASuccessOnce) {
    const auto before = balance();
    reach(100'000, DirectBank);
    EXPECT_TRUE(shows("Miễn phí"));
    pressTopup();
    enterPin();
    enterOtp();
    wait(7);
    EXPECT_EQ(hostHeard, QStringList{"false, 1, false, true, false, false"});
    EXPECT_EQ(balance(), before + 100'000);
    EXPECT_EQ(topScreen(), "");
}

TEST_F(TopupViewControllerTest, BackAnswersTheHostOnce) {
    start(RouteExport::ZP_TOPUP, {{"amount", 100'000}});
    back();
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, false, false"});
    EXPECT_EQ(topScreen(), "");
}

TEST_F(TopupViewControllerTest, ASecondTryAfterAFailureStillAnswersTheHost) {
    reach(100'001, DirectBank);
    pressTopup();
    EXPECT_TRUE(shows("+100.001\u00a0₫") && shows("HDBank ****1234"));
    // Leads back to the amount screen with the amount kept. Leaving from there without a second
    // payment still has to give the host the failure, not 2.
    tapAndSettle("Nạp tiền lại");
    settle();
    EXPECT_EQ(topScreen(), "TopupViewController");
    EXPECT_TRUE(shows("100.001") && shown() == Shown::Nothing);
    back();
    EXPECT_EQ(hostHeard, QStringList{"false, -1, false, true, false, false"});
    EXPECT_EQ(topScreen(), "");
}

TEST_F(TopupViewControllerTest, ARefusedSecondTryDoesNotHideAPendingTopup) {
    // The second try is refused once at the payment request and once at the check of the PIN. Both
    // times the first top-up is still pending, so the host must hear 0 and not the later failure.
    for (const auto& refused : {"ZPAY_TOPUP", "CONFIRM_PASSCODE_TRANSACTION"}) {
        // Removes the refusal of the round before, which would otherwise stop the first top-up of
        // this one.
        backend().reset();
        reach(100'005, DirectBank);
        pressTopup();
        enterPin();
        enterOtp();
        wait(25);
        backend().refuse(refused, "028");
        tapAndSettle("Nạp tiền lại");
        settle();
        pressTopup();
        pressTopup();
        // The PIN is asked for just when the payment request itself was accepted.
        if (outlet("inputPin")) enterPin();
        EXPECT_EQ(shown(), Shown::Failure);
        tapAndSettle("Nạp tiền lại");
        settle();
        back();
        EXPECT_EQ(std::exchange(hostHeard, {}), QStringList{"false, 0, false, true, false, false"}) << refused;
    }
}

TEST_F(TopupViewControllerTest, TheHostsAmountCountsOnlyAsAnIntegerInADictionary) {
    signIn(RouteExport::ZP_TOPUP);
    // An amount given as a string is ignored: the field stays empty and no sheet opens. Input that
    // is no dictionary, as further below, is reported as missing.
    openRoute(Route::CASHIN, Dictionary{{"amount", QString("50000")}});
    EXPECT_FALSE(shows("50.000") || offersSheet());
    back();
    reports.clear();
    signIn(RouteExport::ZP_TOPUP);
    openRoute(Route::CASHIN, TopupViewData{});
    settle();
    ASSERT_EQ(reports.size(), 1);
    EXPECT_EQ(value<QString>(reports[0], "paymentInputData"), "InputData required");
}

TEST_F(TopupViewControllerTest, BothLimitsThemselvesAreAccepted) {
    signIn();
    const auto [min, max] = AmountLimits::of(std::nullopt, TypeTransaction::TOPUP);
    // One below the minimum and one above the maximum are refused, the two limits themselves
    // accepted.
    for (const auto amount : {min - 1, min, max, max + 1}) {
        openRoute(Route::CASHIN, TopupViewData{amount});
        EXPECT_EQ(offersSheet(), amount == min || amount == max) << amount;
        back();
    }
}

TEST_F(TopupViewControllerTest, WithoutBalanceOrFeeThereIsNoSheet) {
    backend().refuse("TransactionFee", "057", "Không có phí");
    openRoute(Route::CASHIN, TopupViewData{100'000});
    EXPECT_FALSE(offersSheet() || isCovered());
    EXPECT_TRUE(shows("Không có phí"));
    tapAndSettle("Đóng");
    back();

    // Empties the held balance, so that with the request refused there is no figure to go by.
    balances().take({});
    backend().refuse("BALANCE", "057");
    openRoute(Route::CASHIN, TopupViewData{100'000});
    pressTopup();
    EXPECT_TRUE(shows("đang được cập nhật"));
    // The one fee request is from the first half; without a balance the fee isn't even asked for.
    EXPECT_EQ(backend().requests("TransactionFee").size(), 1);
}

TEST_F(TopupViewControllerTest, TheFeeIsSentAlongWithTheAmountThatTheSheetShows) {
    backend().answer("TransactionFee", {.body = R"({"resCode":"000","resData":{"fee":1000,"vat":100}})"});
    openRoute(Route::CASHIN);
    tap(outlet("amountTextField"));
    type("50000");
    tap(String::nap_tien());
    // Typed after the press and before its answer, this would turn 50.000 into 500.000. The sheet
    // has to keep the amount it was opened for.
    type("0");
    settle();
    EXPECT_TRUE(shows("50.000đ") && shows("1.100đ") && shows("51.100đ"));
    // The fee of 1.000 and the tax of 100 make 1.100, and 51.100 is what is listed and paid. The
    // ticket payment differs: it sends its amount without the fee.
    EXPECT_TRUE(backend().requests("ZPAY_LIST_SOF_PAYMENT").last().path.contains("service=CASHIN&amount=51100"));
    pressTopup();
    EXPECT_EQ(sent("ZPAY_TOPUP", "/amount"), "51100");
    EXPECT_EQ(sent("ZPAY_TOPUP", "/token"), "token-C1");
}

TEST_F(TopupViewControllerTest, AnOpenerThatWaitsHearsTheOutcomeAndTheHostDoesNot) {
    signIn(RouteExport::QR_PAYMENT);
    topUpForOpener(100'000);
    EXPECT_EQ(reported(), TransactionStatus::SUCCESS);
    EXPECT_EQ(heldBalance(), balance());
    topUpForOpener(100'003);
    EXPECT_EQ(reported(), TransactionStatus::FAIL);
    topUpForOpener(100'004);
    EXPECT_EQ(shown(), Shown::Pending);
    EXPECT_EQ(hostStatus(), 2);
    // The pending result turns into a success by a later query, and the opener hears that alone.
    // The host's status stays at 2 throughout, since its own payment hasn't been made.
    wait(12);
    EXPECT_EQ(reported(), TransactionStatus::SUCCESS);
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(hostStatus(), 2);
}

TEST_F(TopupViewControllerTest, ALastBalanceThatIsNoNumberLeavesTheHeldOne) {
    const auto before = balance();
    // With dots and a currency sign this text can't be read as a number. The top-up still counts
    // as a success, but the held balance must stay as it was.
    backend().change("TransactionDetails", R"({"resData":{"lastBalance":"1.500.000 đ"}})");
    topUpForOpener(100'000);
    EXPECT_EQ(reported(), TransactionStatus::SUCCESS);
    EXPECT_EQ(heldBalance(), before);
}

TEST_F(TopupViewControllerTest, WhatLinkingReportsDecidesTheWayOut) {
    // Opens the sheet, hands it a report as if from linking, and returns the keys the screen
    // reports. The prefix "back: " marks that the screen stayed and had to be left by hand.
    const auto afterLinking = [&](const Dictionary& report, bool isMoreTopup = false) {
        reports.clear();
        openRoute(Route::CASHIN, TopupViewData{100'000});
        pressTopup();
        // Set after the sheet has opened. With this flag popTopHome no longer closes the screen,
        // and leaving it then reports no key.
        ZPay::shared()->flow->isMoreTopup = isMoreTopup;
        dynamic_cast<SofCell*>(outlet("sofCell"))->onCloseController(report);
        settle();
        const bool hasStayed = reports.isEmpty();
        if (hasStayed) back();
        return (hasStayed ? "back: " : "") + reports.value(0).keys().join(' ');
    };
    EXPECT_EQ(afterLinking({{"linkBankSuccess", true}}), "back: linkBankSuccess");
    EXPECT_EQ(backend().requests("ZPAY_LIST_SOF_PAYMENT").size(), 2) << "the new bank is listed";
    EXPECT_EQ(afterLinking({{"popTopHome", false}}), "popTopHome");
    EXPECT_EQ(afterLinking({{"popTopHome", true}}, true), "back: ");
    EXPECT_EQ(afterLinking({{"exitSDK", false}}), "exitSDK");
    EXPECT_EQ(afterLinking({{"popTopHomeTokenExprire", true}}), "popTopHomeTokenExprire");
}

TEST_P(TopupLooks, FromTheAmountToTheResult) {
    openRoute(Route::CASHIN);
    look("topup-empty");
    tapAndSettle("200.000");
    look("topup-amount");
    pressTopup();
    look("topup-sheet");
    pressTopup();
    enterPin();
    enterOtp();
    look("topup-result", {"in #2eb553"}); // the colour of a success is given
}

TEST_P(TopupLooks, FailedAndPending) {
    reach(100'001, DirectBank);
    pressTopup();
    look("topup-failed", {"in #ec1c2e"}); // so are the colours of the other two states
    // This test runs in both languages, so the button has to be looked up by its translated text.
    tapAndSettle(MultiLangueString::text("Nạp tiền lại"));
    openRoute(Route::CASHIN, Dictionary{{"amount", 100'005}});
    pressTopup();
    pressTopup();
    enterPin();
    enterOtp();
    look("topup-pending", {"in #f7941d"});
}
