/*
 * Asks for a transaction every few seconds until it is settled or the attempts run out. The cycle
 * runs from wait to ask to hear and back to wait. Its callbacks hold the poller weakly, so the
 * caller has to keep the returned pointer, and ends the polling by dropping it.
 */
#include "Features/Bases/Results/TransactionPoller.h"

#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Foundation/DispatchQueue.h"

static constexpr double secondsBetweenAttempts = 5;

std::shared_ptr<TransactionPoller> TransactionPoller::follow(const QString& traceId, std::function<bool()> isWanted,
                                                             End onEnd, int attempts) {
    // Without a real trace number there is nothing to ask for, and onEnd is never called.
    if (traceId.isEmpty() || traceId == "--") return nullptr;
    const auto poller = std::make_shared<TransactionPoller>();
    poller->traceId = traceId;
    poller->isWanted = std::move(isWanted);
    poller->onEnd = std::move(onEnd);
    poller->attemptsLeft = attempts;
    poller->wait();
    return poller;
}

void TransactionPoller::wait() {
    DispatchQueue::main().asyncAfter(secondsBetweenAttempts, weakly(this, [this] { ask(); }));
}

void TransactionPoller::ask() {
    if (!isWanted()) return;
    std::make_shared<BaseViewModel>()->transactionDetails(
        {traceId}, weakly(this, [this](const auto& detail, const auto&) { hear(detail); }));
}

void TransactionPoller::hear(const std::optional<ResponseTransactionDetail>& detail) {
    // Asked again because interest may have ended during the request. The polling then stops
    // without calling onEnd.
    if (!isWanted()) return;
    const bool isSettled = detail && detail->statusTransaction() != StatusTransaction::PENDING;
    // A failed request uses up an attempt like a pending answer. With 3 attempts the count goes 2,
    // 1, 0 and the third answer ends it, so onEnd may get a pending detail or none.
    if (isSettled || --attemptsLeft < 1) return onEnd(detail);
    wait();
}
