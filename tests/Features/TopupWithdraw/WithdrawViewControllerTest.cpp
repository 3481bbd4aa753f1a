#include "Features/TopupWithdraw/ConfirmTransactionView.h"
#include "Support/LooksTest.h"
#include "Support/PayingTest.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Services/GlobalServices.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class WithdrawTest : public PayingTest {
public:
    static PayingScreen screen() {
        return {.button = "Rút tiền",
                .title = "Rút tiền",
                .requests = {{DirectBank, {"ZPayWithdraw", "BiometricWithdraw"}}},
                .order = Payment::Order::FaceIdFirst};
    }

protected:
    void reach(qint64 amount, Source = DirectBank) override {
        enter(amount);
        pressWithdraw();
    }
    void enter(qint64 amount) {
        openRoute(Route::CASHOUT);
        tap(outlet("amountTextField"));
        type(QString::number(amount));
    }
    void pressWithdraw() { tapAndSettle(String::rut_tien()); }
    void openSheet(const std::optional<QString>& bankId, qint64 amount = 500'000) {
        openRoute(Route::CASHOUT, ConfirmTransactionData{amount, 0, bankId, TypeTransaction::WITHDRAW});
    }
    bool canConfirm() {
        EXPECT_FALSE(isCovered());
        pressWithdraw();
        return outlet("inputPin");
    }
};

using WithdrawLooks = LooksTest<WithdrawTest>;

}

JOIN_OUTCOMES(WithdrawTest);
IN_BOTH_LANGUAGES(WithdrawLooks);

TEST_F(WithdrawTest, TheAmountAndItsFeeLeaveTheWallet) {
    const auto before = balance();
    reach(100'000);
    EXPECT_TRUE(shows("HDBank ****1234") && shows("101.100đ"));
    pressWithdraw();
    enterPin();
    EXPECT_EQ(balance(), before - 101'100);
    EXPECT_FALSE(shows("Miễn phí"));
    tapAndSettle("Trang chủ");
    ASSERT_EQ(reports.size(), 1);
    EXPECT_TRUE(reports[0].contains("popTopHome"));
}

TEST_F(WithdrawTest, NoMoreThanTheBalance) {
    enter(balance() + 1);
    pressWithdraw();
    EXPECT_TRUE(shows(StringVi::insufficientBalance));
    EXPECT_TRUE(backend().requests("TransactionFee").isEmpty());
}

TEST_F(WithdrawTest, TheFeeMustBeInTheWalletToo) {
    reach(balance());
    EXPECT_TRUE(shows(StringVi::insufficientBalance));
    EXPECT_FALSE(canConfirm());
}

TEST_F(WithdrawTest, WhatWasTypedBeforeTheBalanceCameStaysAndCountsThen) {
    signIn();
    WireframeService::open(Route::CASHOUT, {}, WireframeService::Delegate(), false);
    advance();
    outlet("amountTextField")->becomeFirstResponder();
    type("50000");
    settle();
    pressWithdraw();
    EXPECT_TRUE(shows("51.100đ"));
}

TEST_F(WithdrawTest, AnAcceptedAnswerLeadsToTheDetailWhateverItCarries) {
    reach(100'000);
    pressWithdraw();
    backend().change("CONFIRM_PASSCODE_TRANSACTION", R"({"resData":{"rrn":"R","bankId":"HDB","htmlForm":"<p>"}})");
    enterPin();
    EXPECT_EQ(shown(), Shown::Success);
}

TEST_F(WithdrawTest, OpenedWithAnOrderItIsOnlyTheSheet) {
    openSheet("HDB");
    EXPECT_TRUE(shows("500.000đ") && shows("Miễn phí") && backend().requests("BALANCE").isEmpty());
    tap(outlet("imvBack"));
    settle();
    EXPECT_EQ(topScreen(), "");
    EXPECT_TRUE(reports.size() == 1 && reports[0].isEmpty());
}

TEST_F(WithdrawTest, TheSheetsButtonNeedsABankThatTakesTheTotal) {
    const std::tuple<const char*, qint64, bool> cases[]{
        {"none", 500'000, false}, {"SMB", 500'000, false}, {"HDB", 1, false}, {"HDB", 500'000, true}};
    for (const auto& [bankId, amount, isPossible] : cases) {
        openSheet(bankId, amount);
        EXPECT_EQ(canConfirm(), isPossible) << bankId << ' ' << amount;
        if (!isPossible) back();
    }
}

TEST_F(WithdrawTest, ACardOfTheCardSwitchReceivesNothing) {
    backend().setUser(User::CardOnly);
    openSheet({});
    EXPECT_FALSE(canConfirm());
}

TEST_F(WithdrawTest, RefusedSourcesAreToldAndCannotBeConfirmed) {
    backend().refuse("ZPAY_LIST_SOF_PAYMENT", "057", "Lý do");
    openSheet({});
    EXPECT_TRUE(shows("Lý do"));
    tapAndSettle("Đóng");
    EXPECT_FALSE(canConfirm());
}

TEST_F(WithdrawTest, AnOldListOfBanksStaysOldUntilANewOneHasCome) {
    signIn();
    auto& keychain = GlobalServices::keychainServices();
    const auto& key = Const::Keychain::BANK_LINK_INFO;
    keychain.setMasterDataInfo(key);
    ZPay::shared()->userProfile.edit([](auto& profile) { profile->masterData->bankLink->version = "2"; });
    openSheet({});
    EXPECT_TRUE(keychain.isMasterDataCurrent(key));
    back();

    ZPay::shared()->userProfile.edit([](auto& profile) { profile->masterData->bankLink->version = "3"; });
    backend().refuse("GET_SUPPORT_BANK_LIST", "057");
    openSheet({});
    EXPECT_FALSE(keychain.isMasterDataCurrent(key));
    EXPECT_TRUE(backend().requests("ZPAY_LIST_SOF_PAYMENT").size() == 2 && !isCovered());
}

TEST_P(WithdrawLooks, FromTheAmountToTheResult) {
    enter(balance() + 1000);
    window->endEditing();
    look("withdraw-too-much");
    tapAndSettle("100.000");
    pressWithdraw();
    look("withdraw-sheet");
    pressWithdraw();
    enterPin();
    look("withdraw-result", {"in #2eb553"}); // the colour of a success is given
}

TEST_P(WithdrawLooks, WithoutTheFee) {
    reach(balance());
    look("withdraw-short");
}

TEST_P(WithdrawLooks, WithoutABank) {
    backend().setUser(User::CardOnly);
    openSheet({});
    look("withdraw-no-bank");
}
