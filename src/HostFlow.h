#pragma once

#include "Platform/Foundation/NSObject.h"
#include "Supports/Configuration/TransactionStatus.h"
#include "Supports/Router/RouteExport.h"
#include "Supports/Router/ViewControllerStateProtocol.h"

class Balances;

// One flow, from the host's call of an entry point to its answer: what the host has asked for, what the screens
// remember on the way, and how it stands. Reached from everywhere as `ZPay::shared()->flow`.
//
//     begins   An entry point puts a new one in place of the last, which it ends if it is still open. The start-up
//              screen opens in the host's active window, and from there the others.
//     goes on  The screens tell here how their payments stand.
//     ends     The start-up screen reports "exitSDK", another flow begins, or the host's window goes or isn't there.
//              Whichever comes first closes what still shows and answers the host, once.
//
// So nothing is reset member by member, and what comes late reaches a flow that is over: who may have to wait keeps the
// flow that it began in. Between two flows there is one that no host waits for: the pages that a host opens alone run
// in it.
class HostFlow : public NSObject, public ViewControllerStateProtocol {
public:
    using Answer = std::function<void(const HostFlow& flow, const std::any& signal)>;

    explicit HostFlow(bool isOver = false);

    // --- What the host has asked for
    RouteExport exportRouter = RouteExport::OTHER;
    std::optional<Dictionary> paymentInfo;         // all that it said of an order or a top-up
    std::optional<QString> notiPayloadFromAppInit; // a pushed message for the home
    Answer callBackEndFlow;                        // there while the host waits

    // --- What the screens remember
    const std::shared_ptr<Balances> balances; // of the user's wallets
    QString supportRouter = "OTHER"; // what a question to the support would be about: a SupportRouter or a service
    bool isFirstTimeOpen = true;
    bool isMoreTopup = false;
    bool isPaymentXQPending = false; // the ticket that the host waits for, while the user looks at the home

    // --- How its payments stand. There may be several, one after the other; a link is told like one. A success wins.
    // What may have moved money counts until its own clear end, whatever becomes of the next.
    void beginPayment();                     // from now on, reports are about a new one
    void report(TransactionStatus status);   // NEW: nothing came of it
    void complete(TransactionStatus status); // the end that the user was shown
    void startOver();                        // for a new scan or booking

    // --- What the host hears in the end
    bool isInValidData = false;
    int transactionStatus() const; // a raw value of TransactionStatus
    bool isBackFromHomePage = false;
    bool isFlowComplete = false;
    bool isTokenExpired = false;
    bool isEndFlowForNoti = false;

    // --- Its course
    bool isOpen() const { return bool(callBackEndFlow); }
    bool isOver() const { return over; } // nothing opens for it any more
    void begin(Answer callBackEndFlow);
    void showStartUp(std::any data = {}, bool animation = true);
    void close() { over = true; } // its first screen closes, and reports next why
    void leave();                 // when the screens have had their say
    void end();                   // at once, whatever shows
    void answer(const std::any& signal);
    void onCloseController(const Dictionary& data) override; // from the start-up screen, or from a page opened alone

private:
    bool isCurrent() const;
    static void closeScreens();

    TransactionStatus former = TransactionStatus::NEW; // the strongest of the payments before
    TransactionStatus latest = TransactionStatus::NEW;
    bool over = false;
    bool hasLeft = false;
};
