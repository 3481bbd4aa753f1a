/*
 * Gives the answer of each bank or card request a type of its own, so that code holding an `Any`
 * can tell by the alternative which request it came from.
 */
#pragma once

#include "Cores/Networking/API/Responses/ResponseLinkBank.h"
#include "Cores/Networking/API/Responses/ResponseLinkComesticBank.h"
#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"

#include <any>
#include <variant>

// What the requests about banks and cards bring.
namespace LinkBankState {
struct GET_SUPPORT_BANK_LIST {
    ResponseSupportBankList iconBanks;
};
struct GET_LINK_BANK_CARD {
    BaseAPIResponse::ResponseLinkBank data;
};
struct GET_CARD_DETAIL {
    // Reading it takes `std::any_cast` with exactly the type that was stored.
    std::any card;
};
struct GET_COMESTIC {
    ResponseLinkComesticBank content;
};

using Any = std::variant<GET_SUPPORT_BANK_LIST, GET_LINK_BANK_CARD, GET_CARD_DETAIL, GET_COMESTIC>;
}
