#pragma once

#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"
#include "Platform/Foundation/NSObject.h"

// Follows a pending transaction: asks for it after five seconds, and five seconds after each answer that settles
// nothing. It ends in silence when its owner lets go of it or no longer wants it.
//
//     poller = TransactionPoller::follow(traceId, [this] { return isOpen(); }, [this](const auto& detail) { ... });
class TransactionPoller : public NSObject {
public:
    // The last answer: a transaction that has settled or is still pending, or none.
    using End = std::function<void(const std::optional<ResponseTransactionDetail>&)>;

    // Gives none for a transaction without a trace number, which can't be looked up.
    static std::shared_ptr<TransactionPoller> follow(const QString& traceId, std::function<bool()> isWanted, End onEnd,
                                                     int attempts = 4);

private:
    void wait();
    void ask();
    void hear(const std::optional<ResponseTransactionDetail>& detail);

    QString traceId;
    std::function<bool()> isWanted;
    End onEnd;
    int attemptsLeft = 0;
};
