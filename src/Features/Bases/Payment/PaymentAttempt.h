#pragma once

#include "Features/Bases/Payment/Authorisation.h"
#include "Features/Bases/Payment/Payment.h"
#include "Platform/Foundation/NSObject.h"
#include "ZuvelaPay.h"

class BaseViewController;

// One walk down the road of a payment, from the press to its outcome. Its screen owns it.
class PaymentAttempt : public NSObject, public ViewControllerStateProtocol {
public:
    PaymentAttempt(BaseViewController& screen, Authorisation& authorisation, Payment payment)
        : screen(screen), authorisation(authorisation), payment(std::move(payment)) {}

    void start();
    void cancel(); // unless it may be paid: late answers then start nothing

    bool isBusy() const; // a second press must start nothing
    // From a confirming request until it is clear that nothing was paid.
    bool mayBePaid() const { return isInDoubt; }

    void onSheetClose();                                     // that it waits for, by the user
    void onCloseController(const Dictionary& data) override; // from the bank's page

private:
    enum class Wait { Nothing, Answer, FaceId, Sheet, Page };

    // --- Up to the confirming request
    void askForCode();
    void authorise(const QString& pinMessage = {});
    void afterFailedFaceId();
    void confirmWithPin(const QString& proof);
    void confirmWithFaceId();

    // --- What follows each kind of answer
    PaymentReply replyTo(PaymentStep step);
    void answered(PaymentStep step, const PaymentAnswer& answer);
    void follow(PaymentStep step, const NotSent&);
    void follow(PaymentStep step, const AuthCode& answer);
    void follow(PaymentStep step, const BankPage& answer);
    void follow(PaymentStep step, const Recorded& answer);
    void follow(PaymentStep step, const Accepted& answer);
    void follow(PaymentStep step, const Refused& answer);
    void follow(PaymentStep step, const Unknown& answer);
    bool isOtpDue(PaymentStep step, const Recorded& answer) const;
    void openOtpSheet(const Recorded& due);
    void confirmed(PaymentStep step);
    void offerFaceId();

    // --- Its ends
    void finish(PaymentOutcome outcome);
    void stay();
    void end();

    template <class Step> auto later(Step step);
    void waitFor(Wait what);
    void setInDoubt(bool inDoubt);
    bool doesHostWait() const;

    BaseViewController& screen;
    Authorisation& authorisation;
    const Payment payment;
    Wait wait = Wait::Nothing;
    bool isOver = false;
    bool isInDoubt = false;
    bool owesFaceIdOffer = false;
    QString authCode;
    QString pinProof;    // until Face ID has been offered with it
    QString traceNumber; // of the answer that asked for the OTP
    const std::shared_ptr<HostFlow> flow = ZPay::shared()->flow;
};
