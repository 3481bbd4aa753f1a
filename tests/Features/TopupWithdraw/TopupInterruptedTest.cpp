/*
 * Interrupts a top-up at the PIN, the code or the bank's page and checks the status the host is
 * left with. What counts is whether money may already be moving: 2 says that nothing was paid, 0
 * that the outcome is open, -1 that it failed.
 */
#include "Platform/Foundation/URLSession.h"
#include "Supports/Texts/String+Texts.h"
#include "TopupTest.h"

// What the host hears when its flow ends in the middle of a payment.

namespace {

class TopupInterruptedTest : public TopupTest {
protected:
    // One answer has six values, so field 1 and the fifth from the end are the same one, the
    // status. Two answers joined have eleven fields, and the longer piece then fails the
    // comparison.
    QString statusHeard() const { return hostHeard.join(" and ").section(", ", 1, -5); }
    void reachBankPage() {
        reach(100'000, Card);
        pressTopup();
        enterPin();
    }
};

}

TEST_F(TopupInterruptedTest, APushWhileThePinIsVerifiedLeavesItInProgress) {
    reach(100'000, DirectBank);
    pressTopup();
    type("123456");
    // Advances in small steps, one second at most, until a request is running, so the push arrives
    // before its answer.
    for (int step = 0; step < 20 && URLSession::isIdle(); ++step) advance(0.05);
    ZPay::shared().broadcastNotification("{}");
    settle();
    EXPECT_EQ(statusHeard(), "0");
    EXPECT_EQ(topScreen(), "");
}

TEST_F(TopupInterruptedTest, APushBeforeThePinPaysNothing) {
    reach(100'000, DirectBank);
    tap(String::nap_tien());
    push("{}");
    EXPECT_EQ(statusHeard(), "2");
    EXPECT_EQ(topScreen(), "");
}

TEST_F(TopupInterruptedTest, AClosedOtpSheetHasPaidNothing) {
    reach(100'000, DirectBank);
    pressTopup();
    enterPin();
    closeSheet();
    EXPECT_FALSE(isCovered());
    back();
    EXPECT_EQ(statusHeard(), "2");
}

TEST_F(TopupInterruptedTest, BackFromTheBanksPageHasPaidNothing) {
    reachBankPage();
    ASSERT_TRUE(bankPage());
    const auto page = std::any_cast<AddLinkBankWebData>(bankPage()->inputData);
    EXPECT_TRUE(page.webviewTransactionType == WebviewTransactionType::paymentZJ && page.data->isValidCheckSum());
    back();
    // One back() must close the sheet along with the bank's page; the second one then leaves the
    // top-up.
    EXPECT_FALSE(isCovered() || outlet("imvBack"));
    back();
    EXPECT_EQ(statusHeard(), "2");
}

TEST_F(TopupInterruptedTest, TheStatusThatTheBanksPageHasWrittenStays) {
    reachBankPage();
    ASSERT_TRUE(bankPage());
    // The failure is written before the page closes. Going back afterwards must not overwrite it
    // with 2.
    ZPay::shared()->flow->complete(TransactionStatus::FAIL);
    bankPage()->dismissViewController(true, [page = bankPage()] { page->sendToDelegate({{"reTopup", true}}); });
    settle();
    back();
    EXPECT_EQ(statusHeard(), "-1");
}

TEST_F(TopupInterruptedTest, WithoutANetworkAtThePinTheSheetStays) {
    reach(100'000, DirectBank);
    pressTopup();
    // The sheet was opened online and the network goes before the PIN. Nothing was sent for it, so
    // the sheet stays for another try.
    setOnline(false);
    enterPin();
    tapAndSettle("Đóng");
    EXPECT_TRUE(outlet("imvBack") && !isCovered());
    pressTopup();
    EXPECT_EQ(shown(), Shown::Failure) << "a first request that isn't sent fails";
}

TEST_F(TopupInterruptedTest, AnExpiredTokenPaysNothingUnlessItsRefusalNamesATransaction) {
    const QByteArray naming = R"({"resCode": "401", "resMessage": "",
        "resData": {"transactionId": "T", "traceNumber": "7", "auditNumber": "A"}})";
    // A bare 401 leaves no trace of a payment and gives 2. The same refusal with a transaction id
    // means that one exists, so it counts as in progress.
    for (const auto& [answer, status] :
         {std::pair(Backend::Answer{.status = 401}, "2"), std::pair(Backend::Answer{.body = naming}, "0")}) {
        reach(100'000, DirectBank);
        pressTopup();
        enterPin();
        backend().answer("ZPAY_TOPUP_VERIFY_OTP", answer);
        enterOtp();
        EXPECT_EQ(statusHeard(), status);
        hostHeard.clear();
    }
}
