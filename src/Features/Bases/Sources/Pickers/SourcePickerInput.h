#pragma once

#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/TypeTransaction.h"
#include "Features/Bases/Sources/PointsPrice.h"

// What a picker of the source of funds is opened with.
struct SourcePickerInput {
    QList<ListSof::BankData> listBank;                          // in this order
    TypeTransaction transactionType = TypeTransaction::PAYMENT; // whose limits hold
    qint64 needAmount = 0;
    qint64 fee = 0; // that the wallet pays on top
    bool showZPWallet = true;
    bool showLinkBank = true;
    std::shared_ptr<PointsPrice> points; // none: the points aren't offered

    // The chosen source. Without either, the wallet.
    std::optional<ListSof::BankData> selectedCard;
    std::optional<PointsPrice::Quote> selectedSubBalance;
};
