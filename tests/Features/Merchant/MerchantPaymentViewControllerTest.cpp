/*
 * Runs the merchant payment screen from the host's call to the answer the host hears. A payment
 * starts by itself once the screen is in, then goes through the PIN and, depending on the source,
 * an OTP or the bank's own page. The fixture supplies order() for that whole start and reach() for
 * a start that is turned down so that the pay button stays. Tests compare the requests sent, the
 * notices shown and the flags in hostHeard. LooksTest reuses the same fixture to capture the
 * screen in both languages.
 */
#include "Platform/Web/WKWebView.h"
#include "Support/BankPage.h"
#include "Support/LooksTest.h"
#include "Support/PayingTest.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

namespace {

const QString walletRequest = "MERCHANT_PAYMENT_WITH_EWALLET", bankRequest = "MERCHANT_PAYMENT_WITH_BANK";

class MerchantPaymentTest : public PayingTest {
public:
    // Each source lists its requests in the order they are sent: first the plain one, then the one
    // used with Face ID. Only the direct bank has an OTP request as a third entry.
    static PayingScreen screen() {
        return {
            .button = "Thanh toán",
            .title = "Thanh toán",
            .requests = {{Wallet, {walletRequest, "BiometricZJPayment"}},
                         {DirectBank, {bankRequest, "BiometricZJPaymentBank", "MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP"}},
                         {Card, {bankRequest, "BiometricZJPaymentBank"}}},
            .order = Payment::Order::SameCode,
            .tellsHost = true};
    }

protected:
    // As the host gets it for its own picker.
    std::optional<BaseBankObjectValue> hostsSource(Source source) {
        // The wallet is no bank, so nothing is handed over and the screen gets no source from the
        // host.
        if (source == Wallet) return std::nullopt;
        auto query = session();
        query["amount"] = qint64(100'000);
        ResponseMerchantSof list;
        ZPay::shared().getMerchantSof(query, [&](const auto& answer) { list = answer; });
        // The callback fills the local list by reference, so the answer has to arrive before the
        // loop reads it and before the function returns.
        settle();
        for (const auto& bank : list.data)
            if (bank.cardNumber4lastDigit == (source == DirectBank ? "1234" : "5678")) return bank;
        // An ASSERT can't be used in a function that returns a value, so the failure is recorded
        // and the test goes on without a source.
        ADD_FAILURE() << "no such source";
        return std::nullopt;
    }

    void order(qint64 amount, Source source = Wallet) {
        start(RouteExport::ZJ_PAYMENT, {{"amount", amount}, {"orderId", QString("ORDER-7")}}, hostsSource(source));
        settle(); // a sheet waits for the screen to come in
    }

    // The attempt that starts by itself is turned down without a result, which leaves the button.
    void reach(qint64 amount, Source source) override {
        // Both requests are refused because the source decides which of them is sent.
        for (const auto& request : {walletRequest, bankRequest}) backend().refuse(request, "100");
        order(amount, source);
        // The refusals must not outlive the first attempt, or the tap that follows would be turned
        // down too.
        backend().reset();
    }

    // The outlet may be missing altogether, for instance after the flow has closed, which counts
    // as not shown.
    bool showsPayArea() const { return outlet("paymentView") && !outlet("paymentView")->isHidden(); }
};

using MerchantLooks = LooksTest<MerchantPaymentTest>;

}

JOIN_OUTCOMES(MerchantPaymentTest);
IN_BOTH_LANGUAGES(MerchantLooks);

TEST_F(MerchantPaymentTest, PaysFromTheHostsBankWithoutATap) {
    order(150'000, DirectBank);
    EXPECT_FALSE(showsPayArea());
    // order() passes no description, so the note is one the screen writes itself.
    EXPECT_EQ(sent(bankRequest, "/details/note"), "Thanh toán cho ZUVELAPAY");
    EXPECT_EQ(sent(bankRequest, "/orderId"), "ORDER-7");
    EXPECT_EQ(sent(bankRequest, "/method/bank/token"), "token-C1");
    enterPin();
    enterOtp();
    // A result stays on the screen for a while before the flow ends and the host is told, hence
    // the long wait here and in the tests below.
    wait(8);
    EXPECT_EQ(hostHeard, QStringList{"false, 1, false, true, false, false"});
}

TEST_F(MerchantPaymentTest, PaysFromACardOnTheBanksOwnPage) {
    bankPages.reset();
    order(150'000, Card);
    enterPin();
    pressOnBankPage(*this, "confirm");
    wait(10);
    EXPECT_EQ(hostHeard, QStringList{"false, 1, false, true, false, false"});
}

TEST_F(MerchantPaymentTest, BackFromABankThatHasTakenTheMoneyFindsTheOrderPaid) {
    bankPages.reset();
    order(150'000, Card);
    enterPin();
    // The page confirms the payment with its own trace number but doesn't navigate. The bank has
    // the money while the screen hasn't noticed, which is the state in which the user goes back.
    awaitBankPage(*this)->evaluateJavaScript(R"(
        fetch('/bank/answer?result=confirm&traceNumber=' + document.forms[0].traceNumber.value))");
    // fetch returns at once, so the request must be seen at the backend before going back, or the
    // order would still be unpaid.
    EXPECT_TRUE(waitUntil([] { return backend().requests().last().path.startsWith("/bank/answer"); }));
    touchBankPage();
    back();
    wait(10);
    EXPECT_EQ(hostHeard, QStringList{"false, 1, false, true, false, false"});
}

TEST_F(MerchantPaymentTest, WithoutANetworkTheOrderHasFailed) {
    signIn(RouteExport::ZJ_PAYMENT);
    // The payment is set by hand and not through order(), since the network has to go away after
    // signing in and before the screen opens.
    ZPay::shared()->flow->paymentInfo = Dictionary{{"amount", 150'000}};
    setOnline(false);
    openRoute(Route::MERCHANT_PAYMENT);
    EXPECT_EQ(shown(), Shown::Failure);
    EXPECT_EQ(hostStatus(), -1);
    wait(8);
    EXPECT_EQ(topScreen(), "");
}

TEST_F(MerchantPaymentTest, TriesTheSameRequestAgainAndBackAnswersOnce) {
    order(150'000);
    closeSheet();
    EXPECT_TRUE(showsPayArea());
    // This is the second attempt: the first was sent when the screen opened and its PIN sheet was
    // closed. Its body has to be identical, so that the backend sees the same order and not a new
    // one.
    tapAndSettle("Thanh toán");
    const auto requests = backend().requests(walletRequest);
    ASSERT_EQ(requests.size(), 2);
    EXPECT_EQ(requests[0].body, requests[1].body);
    closeSheet();
    back();
    // One entry in hostHeard proves that closing the sheet twice told the host nothing and that
    // only going back did.
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, false, false"});
    EXPECT_EQ(topScreen(), "");
}

TEST_F(MerchantPaymentTest, FaceIdSendsTheOrderAnewWithoutItsNote) {
    order(150'000);
    closeSheet();
    switchFaceIdOn();
    tapAndSettle("Thanh toán");
    EXPECT_EQ(sent("BiometricZJPayment", "/orderId"), "ORDER-7");
    // sent() gives "(absent)" for a field that the body lacks.
    EXPECT_EQ(sent("BiometricZJPayment", "/details"), "(absent)");
    // A new audit number marks this as a request of its own, in contrast to the plain retry, which
    // repeats the old one.
    EXPECT_NE(sent("BiometricZJPayment", "/auditNumber"), sent(walletRequest, "/auditNumber"));
}

TEST_F(MerchantPaymentTest, AnAmountOutsideTheSourcesLimitsIsNotSent) {
    // The lower limit depends on the source: 999 is too little for the wallet, and 9'999 is one
    // short of a bank's 10'000. 100'000'001 is too much for the wallet.
    const std::tuple<qint64, Source, QString> cases[]{
        {999, Wallet, "dưới hạn mức"}, {100'000'001, Wallet, "vượt quá hạn mức"}, {9'999, DirectBank, "dưới hạn mức"}};
    for (const auto& [amount, source, message] : cases) {
        order(amount, source);
        EXPECT_TRUE(shows(message)) << amount;
        tapAndSettle("Đóng");
        EXPECT_TRUE(showsPayArea());
        back();
    }
    // Counted after the last case, so one request sent in an earlier pass would fail here as well.
    EXPECT_EQ(backend().requests(walletRequest).size() + backend().requests(bankRequest).size(), 0);
}

TEST_F(MerchantPaymentTest, TheBanksOwnLimitsHoldWhileTheListOfBanksIsStillLoading) {
    // The source is fetched first, because asking for the merchant's sources may itself fill the
    // list of banks that the next line clears.
    const auto source = hostsSource(DirectBank);
    ZPay::shared()->SUPPORT_BANK.reset();
    signIn(RouteExport::ZJ_PAYMENT);
    // Cleared once more in case signing in has loaded it, so that the screen has only the limits
    // that came with the bank itself.
    ZPay::shared()->SUPPORT_BANK.reset();
    ZPay::shared()->flow->paymentInfo = Dictionary{{"amount", 9'999}};
    openRoute(Route::MERCHANT_PAYMENT, *source);
    EXPECT_TRUE(shows("dưới hạn mức"));
    EXPECT_TRUE(backend().requests(bankRequest).isEmpty());
}

TEST_F(MerchantPaymentTest, ABankWithoutAnIdEndsTheFlowAndTheWalletPaysNothing) {
    // The bank has a name but no id. The flow must end there and not fall back to paying from the
    // wallet.
    start(RouteExport::ZJ_PAYMENT, {{"amount", 150'000}}, BaseBankObjectValue{.bankShortName = "HDBank"});
    settle();
    EXPECT_TRUE(shows("Dữ liệu không hợp lệ"));
    wait(8);
    EXPECT_EQ(hostHeard, QStringList{"true, 2, false, false, false, false"});
    EXPECT_TRUE(backend().requests(walletRequest).isEmpty());
}

TEST_F(MerchantPaymentTest, ChecksTheAmountAndLoadsAMissingProfileItself) {
    // The amount is a std::any, so its type matters as well as its value. The text "10000" is
    // refused although it reads as a number, -5 is refused for its sign, and 2'000'000'000 is a
    // valid amount that only fails the limit.
    const std::pair<std::any, QString> cases[]{
        {QString("10000"), "(amount)"}, {-5, "(amount -5)"}, {qint64(2'000'000'000), "vượt quá hạn mức"}};
    for (const auto& [amount, notice] : cases) {
        signIn(RouteExport::ZJ_PAYMENT);
        ZPay::shared()->flow->paymentInfo = Dictionary{{"amount", amount}};
        // Without a profile the screen has to load one before it can judge the amount, which the
        // wait below leaves time for.
        ZPay::shared()->userProfile = std::nullopt;
        WireframeService::open(Route::MERCHANT_PAYMENT, ScreenInput());
        wait(1);
        EXPECT_TRUE(shows(notice)) << texts().join(" | ").toStdString();
        EXPECT_FALSE(isCovered());
        wait(8);
        EXPECT_EQ(topScreen(), "");
    }
}

TEST_F(MerchantPaymentTest, WithoutALinkedSourceEvenTheWalletPaysNothing) {
    backend().setUser(User::WithoutBank);
    order(150'000);
    EXPECT_TRUE(shows(String::vi_chua_lien_ket_voi_nguon_tien()));
    closeSheet();
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, false, false"});
    EXPECT_TRUE(backend().requests(walletRequest).isEmpty());
}

TEST_F(MerchantPaymentTest, BackFromLinkingTheOrderIsStillUnpaid) {
    backend().setUser(User::WithoutBank);
    order(150'000);
    tapAndSettle(String::addMoreBankTitle());
    settle();
    EXPECT_EQ(topScreen(), WireframeService::screenName(Route::LINK_BANK));
    // Linking was left without a new bank, so going back must neither pay nor report success.
    back();
    EXPECT_TRUE(backend().requests(walletRequest).isEmpty());
    EXPECT_EQ(hostHeard, QStringList{"false, 2, false, false, false, false"});
}

TEST_F(MerchantPaymentTest, AnExpiredTokenGivesOneNoticeAndTheHostHearsOfIt) {
    // What the host hears depends on how far the payment got: a refusal of the first request gives
    // 2, while one at the PIN or the OTP gives -1 and sets the fourth flag too.
    const std::pair<QString, QString> cases[]{
        {bankRequest, "false, 2, false, false, true, false"},
        {"CONFIRM_PASSCODE_TRANSACTION", "false, -1, false, true, true, false"},
        {"MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP", "false, -1, false, true, true, false"},
    };
    for (const auto& [request, heard] : cases) {
        // The 401 of the previous case has to go, or the payment would stop at that earlier step
        // again.
        backend().reset();
        backend().answer(request, {.status = 401});
        order(150'000, DirectBank);
        // An earlier refusal means that the later sheets never open, so each is filled in only if
        // it is there.
        if (outlet("inputPin")) enterPin();
        if (outlet("otpInput")) enterOtp();
        EXPECT_EQ(texts().filter("Phiên giao dịch hết hạn").size(), 1);
        wait(8);
        EXPECT_EQ(std::exchange(hostHeard, {}), QStringList(heard)) << qPrintable(request);
    }
}

TEST_F(MerchantPaymentTest, AWrongPinThatEndsThePaymentTellsTheTriesThatAreLeft) {
    // The message holds the placeholder $canRetry, filled from resData. With {"canRetry":2} it
    // reads 2 tries, and with null it falls back to 4.
    for (const auto& [data, left] : {std::pair("null", "Còn 4 lần"), std::pair(R"({"canRetry":2})", "Còn 2 lần")}) {
        backend().answer(
            "CONFIRM_PASSCODE_TRANSACTION",
            {.body = R"({"resCode":"047","errMessage":"Còn $canRetry lần","resData":)" + QByteArray(data) + '}'});
        order(150'000);
        enterPin();
        EXPECT_EQ(shown(), Shown::Failure);
        EXPECT_TRUE(shows(left)) << texts().join(" | ").toStdString();
        wait(8);
    }
}

TEST_P(MerchantLooks, NoteAndOrder) {
    order(5'000, Card);
    EXPECT_TRUE(shows(String::luu_y()));
    look("merchant-note");
    // The note lies over the order, so it has to be closed before the second picture.
    closeSheet();
    look("merchant-order");
}

TEST_P(MerchantLooks, Result) {
    order(150'000);
    enterPin();
    look("merchant-result", {"in #2eb553"});
}

TEST_P(MerchantLooks, NoticesThatEndTheFlow) {
    start(RouteExport::ZJ_PAYMENT, {{"amount", 150'000}}, BaseBankObjectValue());
    settle();
    look("merchant-invalid");
    // The first flow must end by itself before the user is changed and a second one starts.
    wait(8);
    backend().setUser(User::WithoutBank);
    order(150'000);
    look("merchant-no-source");
}
