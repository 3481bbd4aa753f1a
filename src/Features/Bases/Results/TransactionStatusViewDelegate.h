#pragma once

#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"

class TransactionSucessView;
class UIViewController;

// What the screen under a result hears of the user.
class TransactionStatusViewDelegate {
public:
    virtual ~TransactionStatusViewDelegate() = default;

    // The user leaves, or the countdown has run out. The view has been taken down.
    virtual void onPressHome(TransactionSucessView& mView) = 0;
    virtual void onPressShare(TransactionSucessView& /* mView */) {}
    // The view stays up.
    virtual void onPressReTopup(UIViewController* /* parent */, TransactionSucessView& /* mView */) {}
    virtual void openOriginTransaction(const QString& /* originalId */) {}
    // The countdown has stopped; `handleCountdownTimer` lets it go on.
    virtual void onPressSupport(TransactionSucessView& mView, const ResponseTransactionDetail& data) = 0;
};
