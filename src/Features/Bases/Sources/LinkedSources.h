#pragma once

#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/ResponseLinkBank.h"
#include "Cores/Networking/API/Responses/TypeTransaction.h"

// The back end lists the wallet and its bonus among the sources of funds.
bool isWallet(const ListSof::BankData& source);     // by any of channel, type and ID
bool isOwnBalance(const ListSof::BankData& source); // by all three

// The linked banks and cards among the sources of funds, those first that can pay the amount: the first one is what a
// screen proposes. Cards of the card switch can't receive a withdrawal.
QList<ListSof::BankData> linkedSources(const QList<ListSof::BankData>& sources, qint64 amount, TypeTransaction type);

// The first of the linked sources, if it is active and the wallet is known to be unable to pay the amount and the fee.
std::optional<ListSof::BankData> walletStandIn(const QList<ListSof::BankData>& linked, qint64 amount,
                                               TypeTransaction type, qint64 fee = 0);

// A source as the list of linked cards has it.
BaseAPIResponse::ResponseLinkBank::CardData cardOf(const ListSof::BankData& bank);
