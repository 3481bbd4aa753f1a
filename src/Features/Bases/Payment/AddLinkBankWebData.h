#pragma once

#include "Cores/Networking/API/Responses/ResponseLinkComesticBank.h"
#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"

// What a bank's page is opened for: to link a card, for a ticket, for a host's order, and `topup` for all other
// payments.
enum class WebviewTransactionType { linkBank, topup, paymentXQ, paymentZJ };

// What the route LINK_WEB_BANK is opened with. Back from the page reaches the opener as an empty dictionary.
struct AddLinkBankWebData {
    std::optional<ResponseSupportBankList::BankData> supportedBank; // that is being linked
    std::optional<ResponseLinkComesticBank> data;                   // the answer that holds the page
    bool isNotiTopupSuccess = false;                                // the opener hears "topupSuccess"; no result shows
    bool isLinkBankPayment = false;                                 // linked on the way to a payment
    WebviewTransactionType webviewTransactionType = WebviewTransactionType::linkBank;
    QString title; // of the paying screen; empty: by what the page is for
    std::optional<qint64> amount;
};
