/*
 * Walks a payment through its first request, Face ID, PIN and OTP, with the test giving the
 * answers. The payment's callbacks write words into one list and keep the reply that is awaited; a
 * test presses, answers that reply or types a PIN, and compares the words and the sheet left open.
 * The order counts: a press has to come before an answer, and the PIN sheet before a PIN. The
 * host's status is checked alongside: 0 goes with a payment that may be paid, 2 with one that may
 * not.
 */
#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Payment/PayingViewController.h"
#include "Features/Bases/Sheets/ModalViewController.h"
#include "Support/PayingTest.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Stores/Preferences.h"

// What the road does with answers that a test hands it one by one. The table of outcomes walks it with the back end.

namespace {

using enum PaymentStep;

struct Screen : PayingViewController {
    using PayingViewController::cancelPayment, PayingViewController::mayBePaid, PayingViewController::pay,
        PayingViewController::toastsWrongPin;
};

const QByteArray record = R"({"transactionId":"T","traceNumber":"7","auditNumber":"A"})";

class PaymentAttemptTest : public PayingTest {
protected:
    PaymentAttemptTest() {
        signIn(RouteExport::ZJ_PAYMENT);
        screen = open(std::make_shared<Screen>());
        // These two requests only note their name and keep the reply, so nothing goes on until the
        // test answers.
        payment.askForCode = [this](auto given) { ask("first", given); };
        payment.payWithFaceId = [this](auto given) { ask("face", given); };
        payment.onStay = [this] { heard += "stay"; };
        payment.onOutcome = [this](const PaymentOutcome& outcome) {
            heard += outcome.traceNumber ? "pending " + *outcome.traceNumber : "failed";
            screen->toastsWrongPin(outcome);
        };
    }
    // The wallet leaves an earlier card in place, so a test that goes from a card back to the
    // wallet has to reset it first.
    void reach(qint64, Source source) override {
        if (source != Wallet) payment.card = PaymentCard{.channelID = source == Card ? "NAPAS" : "HDB"};
        payment.fillOtpSheet = [](HDBankOTPInputView& input) {
            input.type = HDBankOTPInputView::OTPType::Transfer;
            input.requestPaymentHD = TransferWallet::RequestZpayTransfer();
        };
    }

    void ask(const QString& request, const PaymentReply& given) {
        heard += request;
        reply = given;
    }
    void press() {
        heard.clear();
        screen->pay(payment);
        settle();
    }
    void answer(const PaymentAnswer& answer) {
        // The reply is taken out before it is called, because the call may bring the next request,
        // whose reply must stay. A request has to be out.
        std::exchange(reply, nullptr)(answer);
        settle();
    }
    void reachPin() {
        press();
        answer(AuthCode{"CONFIRM_PASSCODE_TRANSACTION-1"});
        heard.clear();
    }
    // The $canRetry in the message gives way to the number of tries left, as in "Lý do 4".
    void payAndGet(const QByteArray& code, const QByteArray& data = "null") {
        reachPin();
        const auto body = R"({"resCode":")" + code + R"(","resMessage":"","errMessage":"Lý do $canRetry","resData":)";
        backend().answer("CONFIRM_PASSCODE_TRANSACTION", {.body = body + data + '}'});
        enterPin();
    }
    // What was heard and what is open, which is then closed.
    QString end() {
        // Read before the closing below, so a "stay" that the closing causes isn't in the returned
        // text but is in heard afterwards.
        const auto* open = outlet("inputPin") ? "PIN" : outlet("otpInput") ? "OTP" : shows("Đóng") ? "alert" : "";
        const auto seen = (heard.join(' ') + ' ' + open).trimmed();
        EXPECT_FALSE(isCovered());
        if (shows("Đóng")) tapAndSettle("Đóng");
        if (outlet("btnClose")) closeSheet();
        return seen;
    }

    std::shared_ptr<Screen> screen;
    Payment payment;
    PaymentReply reply; // of the request that is out
    QStringList heard;
};

}

TEST_F(PaymentAttemptTest, ARefusedFirstRequest) {
    // After the code comes what is heard or open, first as usual and then with
    // everyFirstRefusalEnds. The record in the body makes none of these pending: 028 fails
    // although number 7 is there.
    const std::tuple<const char*, const char*, const char*> cases[]{
        {"028", "failed", "failed"}, {"100", "stay", "failed"}, {"910", "stay", "failed"},
        {"912", "alert", "failed"},  {"401", "stay", "stay"},   {"402", "stay", "stay"},
    };
    for (const auto& [code, usually, ifEveryRefusalEnds] : cases) {
        for (const bool ends : {false, true}) {
            payment.everyFirstRefusalEnds = ends;
            press();
            heard.clear();
            const auto body = R"({"resCode":")" + QString(code) + R"(","resMessage":"","resData":)" + record + '}';
            answer(Refused{{code, {}, body}});
            EXPECT_EQ(end(), ends ? ifEveryRefusalEnds : usually) << code;
        }
    }
}

TEST_F(PaymentAttemptTest, TheAnswerToAPinGoesByItsContentAndTheSheetThatThereIs) {
    struct Case {
        QByteArray code, data;
        Source source;
        QString end;
        int hostStatus;
    };
    // The wallet's rows come first because reach doesn't take a card away again. Status 0 stands
    // where the payment is pending or waits for an OTP. The source can decide alone: 100 without
    // data ends in "stay" for a card and in the OTP sheet for a direct bank.
    const Case cases[]{
        {"000", R"({"transactionId":"T"})", Wallet, "pending --", 0},
        {"000", R"({"transactionId":"T","traceNumber":"7","rrn":"R"})", Wallet, "pending 7", 0},
        {"000", R"({"traceNumber":"7","bankId":"APB","htmlForm":"<p>"})", Wallet, "pending 7", 0},
        {"057", record, Wallet, "pending 7", 0},
        {"047", record, Wallet, "failed", 2},
        {"183", record, Wallet, "PIN", 2},
        {"910", record, Wallet, "PIN", 2},
        {"912", record, Wallet, "alert", 2},
        {"100", "null", Wallet, "stay", 2},
        {"100", "null", Card, "stay", 2},
        {"100", record, Card, "OTP", 0},
        {"000", R"({"transactionId":"T","traceNumber":"7","rrn":"R"})", Card, "pending 7", 0},
        {"000", R"({"transactionId":"T","traceNumber":"7","rrn":"R"})", DirectBank, "OTP", 0},
        {"100", "null", DirectBank, "OTP", 0},
        {"910", record, DirectBank, "OTP", 0},
    };
    for (const auto& [code, data, source, expected, status] : cases) {
        SCOPED_TRACE((code + ' ' + data).toStdString());
        // Starts the host's flow over, so the status below belongs to this row alone.
        ZPay::shared()->flow->startOver();
        reach(0, source);
        payAndGet(code, data);
        EXPECT_EQ(hostStatus(), status);
        EXPECT_EQ(screen->mayBePaid(), status == 0);
        EXPECT_EQ(end(), expected);
    }
    // Five rows end as pending, but one has "--" for its number, which leaves four look-ups.
    EXPECT_EQ(backend().requests("TransactionDetails").size(), 4) << "an empty number isn't looked up";
}

TEST_F(PaymentAttemptTest, ByFaceIdTheBanksReferenceAsksForItsCodeUnlessThePaymentIsUnderWay) {
    switchFaceIdOn();
    payment.order = Payment::Order::FaceIdFirst;
    const QString referred = R"({"transactionId":"T","traceNumber":"7","auditNumber":"A","rrn":"R"})";
    // The OTP sheet needs all three: code 057, a direct bank and the rrn in the data. Change one
    // and the payment is pending under 7.
    const std::tuple<QString, Source, QString, const char*> cases[]{
        {"057", DirectBank, referred, "face OTP"},       {"057", DirectBank, record, "face pending 7"},
        {"057", Card, referred, "face pending 7"},       {"057", Wallet, referred, "face pending 7"},
        {"049", DirectBank, referred, "face pending 7"}, {"050", DirectBank, referred, "face pending 7"},
        {"051", DirectBank, referred, "face pending 7"}, {"900", DirectBank, referred, "face pending 7"},
    };
    for (const auto& [code, source, data, expected] : cases) {
        payment.card.reset();
        reach(0, source);
        press();
        const auto body = R"({"resCode":")" + code + R"(","resMessage":"","resData":)" + data + '}';
        answer(readPaymentAnswer(FaceId, {}, AppError{code, {}, body}));
        EXPECT_EQ(end(), expected) << body.toStdString() << source;
    }
}

TEST_F(PaymentAttemptTest, AfterAFailedFaceEachOrderGoesItsOwnWay) {
    switchFaceIdOn();
    setFace(LAContext::userCancel);
    payment.mayStart = [this] { return heard += "check", true; };
    using enum Payment::Order;
    // After the failed face NewCode asks for another code, so "check first" is heard twice.
    // SameCode goes to the PIN with the code it has, and FaceIdFirst hadn't asked for one yet.
    for (const auto& [order, steps] :
         {std::pair(NewCode, "check first check first PIN"), std::pair(SameCode, "check first PIN"),
          std::pair(FaceIdFirst, "check first PIN")}) {
        payment.order = order;
        press();
        while (reply) answer(AuthCode{});
        EXPECT_EQ(end(), steps);
        EXPECT_EQ(heard.last(), "stay") << "the sheet was closed";
    }
}

TEST_F(PaymentAttemptTest, AWrongPinIsTypedAgainWhateverFaceIdSays) {
    switchFaceIdOn();
    setFace(LAContext::userCancel);
    press();
    while (reply) answer(AuthCode{"CONFIRM_PASSCODE_TRANSACTION-1"});
    // The face would be accepted from here on, so the PIN sheet after the 183 shows that the
    // attempt stays with the PIN.
    setFace(LAContext::success);
    heard.clear();
    backend().refuse("CONFIRM_PASSCODE_TRANSACTION", "183");
    enterPin();
    EXPECT_EQ(end(), "PIN");
}

TEST_F(PaymentAttemptTest, WithoutANetworkNothingIsPending) {
    switchFaceIdOn();
    payment.order = Payment::Order::FaceIdFirst;
    press();
    // While the request by Face ID is out the payment may be paid; NotSent takes that back.
    EXPECT_EQ(hostStatus(), 0);
    answer(NotSent{});
    EXPECT_EQ(end(), "face stay");
    EXPECT_EQ(hostStatus(), 2);

    // Without a sensor the payment goes by PIN, though its order is still FaceIdFirst.
    LAContext::sensor = nullptr;
    reachPin();
    setOnline(false);
    enterPin();
    EXPECT_EQ(end(), "failed alert");
    EXPECT_EQ(hostStatus(), 2);
}

TEST_F(PaymentAttemptTest, OnePaymentAtATimeAlsoWhenTheCoverIsTakenAway) {
    press();
    EXPECT_TRUE(isCovered());
    // Taking the cover away doesn't free the screen: the next press requests nothing, and the
    // screen is covered again.
    screen->showLoading(false);
    press();
    EXPECT_TRUE(isCovered() && heard.isEmpty());
    answer(AuthCode{});
    press();
    EXPECT_EQ(end(), "PIN");
}

TEST_F(PaymentAttemptTest, ASecondPressWhileTheSheetIsStillToComeStartsNothing) {
    press();
    // Called without settle, unlike in answer, to catch the moment before the PIN sheet is up.
    std::exchange(reply, nullptr)(AuthCode{});
    screen->pay(payment);
    EXPECT_FALSE(reply);
    settle();
    EXPECT_EQ(end(), "first PIN");
}

TEST_F(PaymentAttemptTest, ASheetThatGoesWithTheNoticeUnderItEndsThePayment) {
    press();
    screen->handlerSSLPinning();
    settle();
    const auto notice = std::dynamic_pointer_cast<ModalViewController>(shared(getTopViewController()));
    ASSERT_TRUE(notice);
    answer(AuthCode{});
    EXPECT_TRUE(outlet("inputPin"));
    // The PIN sheet stands on the notice and goes with it, which has to count as leaving the
    // payment; otherwise the next press would do nothing.
    notice->close();
    settle();
    EXPECT_EQ(end(), "first stay");
    press();
    EXPECT_TRUE(reply) << "the user may press again";
}

TEST_F(PaymentAttemptTest, NothingStartsWhileTheCodeForAForgottenPinIsAskedFor) {
    reachPin();
    tap("Quên mã PIN");
    // Time runs in steps of 0.02, so the wait ends as soon as the screen is covered.
    EXPECT_TRUE(waitUntil([this] { return advance(0.02), isCovered(); }));
    settle();
    EXPECT_EQ(end(), "OTP");
    // This one comes from end, which closed the OTP sheet.
    EXPECT_EQ(heard, QStringList("stay"));
}

TEST_F(PaymentAttemptTest, ANoticeOverTheOtpSheetDoesNotEndThePayment) {
    reach(0, DirectBank);
    payAndGet("100", record);
    screen->handlerSSLPinning();
    settle();
    tapAndSettle("Đóng");
    EXPECT_TRUE(screen->mayBePaid() && heard.isEmpty());

    // The answer to the OTP is cut off, so the payment may or may not have gone through. The 7 is
    // from the record that answered the PIN.
    backend().answer("ZPayTransferConfirmOtp", {.isCut = true});
    tap(outlet("otpInput"));
    enterOtp();
    EXPECT_EQ(end(), "pending 7") << "under the number that came with the OTP, and without an alert";
}

TEST_F(PaymentAttemptTest, OnlyAPaymentThatCannotBePaidIsCancelled) {
    press();
    screen->cancelPayment();
    answer(AuthCode{});
    // A cancelled payment goes silent: the late code opens no PIN sheet, and no "stay" is heard.
    EXPECT_EQ(end(), "first");

    reach(0, DirectBank);
    payAndGet("100", record);
    // With the OTP sheet open the payment may be paid, so this changes nothing, and closing the
    // sheet is still heard.
    screen->cancelPayment();
    closeSheet();
    EXPECT_EQ(end(), "stay");
    EXPECT_EQ(hostStatus(), 2);
}

TEST_F(PaymentAttemptTest, TheNoteComesBeforeThePinAndOnlyForASmallCardPayment) {
    reach(0, DirectBank);
    // The note is for cards below 10.000: 9.999 gets one, 10.000 doesn't, and a direct bank or a
    // payment without a card gets none.
    EXPECT_FALSE(noteFor(payment.card, 9'999) || noteFor(std::nullopt, 9'999));
    reach(0, Card);
    EXPECT_FALSE(noteFor(payment.card, 10'000));
    payment.note = noteFor(payment.card, 9'999);
    reachPin();
    EXPECT_TRUE(shows("9.999đ"));
    closeSheet();
    EXPECT_EQ(end(), "stay");
    reachPin();
    tapAndSettle("Tiếp tục");
    EXPECT_EQ(end(), "PIN");
}

TEST_F(PaymentAttemptTest, FaceIdIsOfferedOnlyForAnAcceptedPin) {
    setFace(LAContext::success);
    // The count of requests runs on over the rounds, so the refused codes come before the accepted
    // one.
    for (const auto& [code, offers] : {std::pair("028", 0), std::pair("900", 0), std::pair("000", 1)}) {
        reachPin();
        Preferences::instance().setBool(PreferencesKey::ACTIVE_FACE_ID_AFTER_PAYMENT, true);
        const auto data = offers ? record : "null";
        backend().answer("CONFIRM_PASSCODE_TRANSACTION",
                         {.body = R"({"resCode":")" + QByteArray(code) + R"(","resData":)" + data + '}'});
        enterPin();
        EXPECT_EQ(backend().requests("BiometricRegisterAuth").size(), offers) << code;
    }
}

TEST_F(PaymentAttemptTest, FourToastsCountTheTriesDown) {
    // Five wrong PINs in a row: the first four show "Lý do 4" down to "Lý do 1", and the fifth
    // shows no "Lý do 0".
    for (int left = 4; left >= 0; --left) {
        payAndGet("047");
        EXPECT_EQ(shows("Lý do " + QString::number(left)), left > 0);
        wait(2.5);
    }
}
