#pragma once

#include "Cores/Networking/API/Responses/ResponseMyBill.h"
#include "Features/Bases/Payment/Authorisation.h"
#include "Features/Bases/Payment/Payment.h"
#include "Features/Bases/Results/TransactionStatusViewDelegate.h"
#include "Features/Bases/Screens/BaseViewController.h"

class PaymentAttempt;

// The base of every screen that moves money: it walks the road of a payment and shows the result. Payment.h has an
// example.
class PayingViewController : public BaseViewController, public TransactionStatusViewDelegate {
public:
    // --- Overrides of these call the base
    void onStepClose() override;
    void handlerError400() override; // says nothing while the payment may have gone through
    // {"popTopHome": false}, the way back from support, only resumes the result's countdown.
    void onCloseController(const Dictionary& data) override;

    // --- The result view's buttons
    void onPressHome(TransactionSucessView&) override { goHome(); }
    void onPressShare(TransactionSucessView& mView) override;
    void onPressSupport(TransactionSucessView& mView, const ResponseTransactionDetail& data) override;

protected:
    // Does nothing while a payment is under way. Not for a screen that lacks its source or its data.
    void pay(Payment payment);
    // From a confirming request until it is clear that nothing was paid, here or on a paying screen above.
    bool mayBePaid() const;
    void cancelPayment(); // unless it may be paid: late answers then start nothing

    // --- For `mayStart`
    bool isBalanceKnown(Action loadAgain); // else says that it is being updated, and then runs that

    // --- For `onOutcome`
    // In place of all that the screen shows: the final view, or by the record's status the pending one, which follows
    // the transaction up.
    void showResult(const ResponseTransactionDetail& record, const std::optional<ResponseMyBill>& bill = {});
    // For a top-up on the way to a payment. It shows only while it is pending; its end is for the opener, which hears
    // "topupSuccess" with a TransactionStatus.
    void tellTopup(const ResponseTransactionDetail& record);
    // True for the refusal "047", which a toast answers with the tries that are left, and after four of them nothing.
    bool toastsWrongPin(const PaymentOutcome& outcome);

    void goHome();
    // Whether Home leaves the kit, or goes to the wallet's home. By default it leaves in the host's QR flow.
    virtual bool homeLeavesKit() const;

private:
    void countTries(AppError& error);

    std::shared_ptr<PaymentAttempt> attempt;
    Authorisation authorisation{*this};
    int retryLeft = 5; // one less with each refusal "047"
};
