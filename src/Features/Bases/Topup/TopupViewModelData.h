#pragma once

#include "Cores/Networking/API/Responses/ResponseLinkBank.h"

// A top-up from a linked bank, and the code that confirms it.
struct TopupViewModelData {
    qint64 amount = 0;
    std::optional<QString> otp;
    std::optional<QString> transactionId;
    std::optional<QString> rrn;
    BaseAPIResponse::ResponseLinkBank::CardData cardData;
};
