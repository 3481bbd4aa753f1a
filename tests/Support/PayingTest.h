#pragma once

#include "Features/Bases/Payment/Payment.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Platform/Devices/LAContext.h"
#include "Support/FlowTest.h"
#include "Support/StandIns.h"

// A screen that pays. Its fixture says what is its own and joins the table of outcomes, which walks every ending of
// the stand-in back end by PIN and by Face ID:
//
//     class OrderTest : public PayingTest {
//     public:
//         static PayingScreen screen() {
//             return {.button = "Thanh toán",
//                     .title = "Thanh toán",
//                     .requests = {{Wallet, {"MERCHANT_PAYMENT_WITH_EWALLET", "BiometricZJPayment"}},
//                                  {DirectBank, {"MERCHANT_PAYMENT_WITH_BANK", "BiometricZJPaymentBank",
//                                                "MERCHANT_PAYMENT_HDBANK_CONFIRM_OTP"}}},
//                     .tellsHost = true};
//         }
//
//     protected:
//         void reach(qint64 amount, Source source) override {
//             start(RouteExport::ZJ_PAYMENT, {{"amount", amount}});
//             if (source != Wallet) choose(source);
//         }
//     };
//     JOIN_OUTCOMES(OrderTest);
class PayingTest : public FlowTest {
public:
    enum Source { Wallet, DirectBank, Card }; // the stand-in's HDBank ****1234 and An Phú ****5678

    struct PayingScreen {
        struct Requests {
            QString first, faceId;
            QString otp; // none: no OTP sheet follows
        };
        QString button;                  // that starts the payment
        QString title;                   // of a record that the screen makes itself
        QMap<Source, Requests> requests; // cases that name no source take the first
        Payment::Order order = Payment::Order::NewCode;
        bool tellsHost = false; // in the flow that `reach` starts
    };

    enum class Shown { Nothing, Success, Failure, Pending, BankPage };
    enum class Proof { Pin, WrongAtFirst, FaceId, RefusedFace };
    struct Outcome {
        const char* name;
        int ending; // the amount's last two digits
        Proof proof;
        std::optional<Source> source;
        Shown shown;
        bool hasDetail; // the back end's; else the screen has made the record
        bool isPaid;    // in the end
    };
    static std::vector<Outcome> outcomesOf(const PayingScreen& screen);

protected:
    PayingTest();
    ~PayingTest() override;

    // Opens the screen with this amount and source, so that its button is all that is left to press.
    virtual void reach(qint64 amount, Source source) = 0;
    virtual Shown shown() const; // by default, what the result view or the bank's page says
    void walk(const PayingScreen& screen, const Outcome& outcome);

    // --- Steps for a screen's own tests; each settles
    void choose(Source source); // by "Thay đổi" and the picker
    void enterPin(const QString& pin = "123456");
    void enterOtp(const QString& otp = "123456");
    void closeSheet();
    void setFace(LAContext::Code answer); // gives the phone a sensor
    void switchFaceIdOn();                // for the user who is signed in

    bool isCovered() const;  // by the loading cover, or locked
    static qint64 balance(); // as the back end has it
    static qsizetype paid(); // how many payments have succeeded there
    static int hostStatus(); // what the host would hear now
    // A member of the last request of an operation, as JSON text without its quotes; by a path like "/method/bank/otp".
    static QString sent(const QString& operation, const char* path);

    // Stands in for the bank's page.
    struct BankPageStandIn : BaseViewController {
        QString name;
    };
    std::optional<StandIns<BankPageStandIn>> bankPages;
    BankPageStandIn* bankPage() const; // if it is on top

private:
    void prove(const PayingScreen::Requests& requests, const Outcome& outcome);
};

inline void PrintTo(const PayingTest::Outcome& outcome, std::ostream* out) { *out << outcome.name; }

#define JOIN_OUTCOMES(Fixture)                                                                                         \
    class Fixture##Outcomes : public Fixture, public testing::WithParamInterface<PayingTest::Outcome> {};              \
    TEST_P(Fixture##Outcomes, Ends) { walk(screen(), GetParam()); }                                                    \
    INSTANTIATE_TEST_SUITE_P(Road, Fixture##Outcomes, testing::ValuesIn(PayingTest::outcomesOf(Fixture::screen())),    \
                             testing::PrintToStringParamName())
