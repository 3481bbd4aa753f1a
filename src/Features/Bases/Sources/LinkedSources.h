#pragma once

#include "Cores/Networking/API/Responses/ListSof.h"
#include "Cores/Networking/API/Responses/TypeTransaction.h"

// The linked banks and cards among the sources of funds, those first that can pay the amount: the first one is what a
// screen proposes.
QList<ListSof::BankData> linkedSources(const QList<ListSof::BankData>& sources, qint64 amount, TypeTransaction type);
